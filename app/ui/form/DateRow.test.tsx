import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { DateRow } from './DateRow'

const MORNING = new Date('2026-07-15 09:30')

function Row() {
  const [date, setDate] = useState(MORNING)
  return <DateRow mode="datetime" label="Start" value={date} minimum={MORNING} onChange={setDate} />
}

const choose = (date: string, answer: 'date.confirm' | 'date.cancel') => {
  fireEvent.press(screen.getByRole('button', { name: /Start/ }))
  fireEvent.changeText(screen.getByTestId('date.picker'), date)
  fireEvent.press(screen.getByTestId(answer))
}

test('only what is confirmed is taken, and not before the minimum', () => {
  render(<Row />)
  choose('2026-07-16 10:00', 'date.cancel')
  expect(screen.getByText('2026-07-15 09:30')).toBeVisible()
  choose('2026-07-16 10:00', 'date.confirm')
  expect(screen.getByText('2026-07-16 10:00')).toBeVisible()
  choose('2026-07-15 08:00', 'date.confirm')
  expect(screen.getByText('2026-07-15 09:30')).toBeVisible()
  expect(screen.queryByTestId('date.dialog')).toBeNull()
})
