/*
 * Runs `AnswerView` once with the real `useAnswer` and once with an answer made by hand, to see
 * what is drawn for a failure, a held value and `null`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useAnswer, type Answer } from '@/app/core/common/useAnswer'
import { AnswerView } from './AnswerView'
import { PlainText } from './PlainText'

/**
 * Lets the settled promises run on and their state changes be drawn.
 */
const flush = () => act(async () => {})

test('a first failure offers a retry, and a later one leaves what is held', async () => {
  const ask = jest.fn<Promise<string>, []>()
  // Answers are used up in order: failure, value, then failure for every later call.
  ask
    .mockRejectedValueOnce(new Error())
    .mockResolvedValueOnce('12 kWh')
    .mockRejectedValue(new Error())
  // Taken from the hook, as no Retry button is there to press while the value shows.
  let reload: () => Promise<void>
  const Screen = () => {
    const answer = useAnswer(ask)
    reload = answer.reload
    return <AnswerView {...answer}>{energy => <PlainText>{energy}</PlainText>}</AnswerView>
  }
  render(<Screen />)
  await flush()
  fireEvent.press(screen.getByText('Retry'))
  await flush()
  expect(screen.getByText('12 kWh')).toBeVisible()
  expect(screen.queryByText('Retry')).toBeNull()

  act(() => void reload())
  await flush()
  expect(screen.getByText('12 kWh')).toBeVisible()
  expect(screen.getByText('Retry')).toBeVisible()
})

test('where the service says `null`, there is nothing', () => {
  const answer: Answer<{ energy: string } | null> = {
    status: 'ready',
    data: null,
    reload: async () => {},
  }
  // Taking `energy` out of `null` would throw, so this also proves that the children are not
  // called.
  render(<AnswerView {...answer}>{({ energy }) => <PlainText>{energy}</PlainText>}</AnswerView>)
  expect(screen.getByText('No Data')).toBeVisible()
})
