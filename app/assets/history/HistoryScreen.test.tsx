import { fireEvent, screen } from '@testing-library/react-native'
import dayjs from 'dayjs'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { requestsByHand } from '@/app/core/testing/requestsByHand'
import { HistoryScreen } from './HistoryScreen'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const NOON = dayjs('2024-01-10 12:00')
const valueAt = (day: string, value: number) => [{ values: [{ time: dayjs(day).unix(), value }] }]

let service: ReturnType<typeof requestsByHand>
beforeEach(() => {
  jest.useFakeTimers({ now: NOON.valueOf(), doNotFake: ['setImmediate', 'queueMicrotask'] })
  service = requestsByHand()
})
afterEach(() => jest.useRealTimers())

const open = (tagId?: number, unit?: string) =>
  renderWithStore(props => <HistoryScreen {...props} tagId={tagId} unit={unit} name="Ia" />)
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('it opens on today, with one request, and a slow answer shows under no other day', async () => {
  open(7, 'A')
  const startTime = NOON.startOf('day').unix()
  expect(service.bodies('tagHistory')).toEqual([
    { tags: [{ tagId: 7, tagType: 1 }], startTime, endTime: startTime + 86_399, step: 1 },
  ])
  expect(screen.queryByRole('button', { name: 'Next' })).toBeNull()

  press('Previous')
  expect(screen.getByText('2024年01月09日')).toBeVisible()
  await service.answerOne('tagHistory', valueAt('2024-01-10', 5))
  expect(screen.queryByTestId('history.chart')).toBeNull()
  await service.answerOne('tagHistory', [{}])
  expect(screen.getByText('此时间段内无历史数据')).toBeVisible()
})

test('energy is shown up to now, whatever day was shown before', () => {
  open(7, 'KWH')
  press('Previous')
  fireEvent.press(screen.getByRole('tab', { name: '月' }))
  expect(screen.getByText('2024年01月')).toBeVisible()
  expect(service.bodies('tagHistory').at(-1)).toMatchObject({ step: 5 })
})

test('without a tag nothing is asked, and nothing is there', async () => {
  open()
  expect(await screen.findByText('此时间段内无历史数据')).toBeVisible()
  expect(service.bodies('tagHistory')).toEqual([])
})
