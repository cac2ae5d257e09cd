import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import {
  inventoryService,
  type TicketPage,
} from '@/modules/inventory-ticket/service/inventoryService'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { TicketList } from './TicketList'

jest.mock('@/modules/inventory-ticket/service/inventoryService')

type Asked = {
  readonly isDone: boolean
  readonly page: number
  readonly answer: (page: ApiResult<TicketPage>) => void
}
let asked: Asked[]
beforeEach(() => {
  asked = []
  jest
    .mocked(inventoryService.list)
    .mockImplementation(
      ({ ticketStatus, pageIndex }) =>
        new Promise(answer =>
          asked.push({ isDone: ticketStatus.includes(50), page: pageIndex, answer }),
        ),
    )
})

const rows = (from: number, count: number): InventoryTicket[] =>
  Array.from({ length: count }, (_, index) => ({
    id: String(from + index),
    title: `Count ${from + index}`,
    objectId: '5',
  }))
const page = (list: InventoryTicket[], total: number) => ({ code: '0', data: { list, total } })
const answer = (question: Asked, result: ApiResult<TicketPage>) =>
  act(async () => question.answer(result))

const NODES = [
  { id: 4, name: 'Works' },
  { id: 5, parentId: 4, name: 'Hall 5' },
]

/** A list takes two pulls that follow each other at once as one. */
function slowDown(): void {
  let now = 0
  jest.spyOn(Date, 'now').mockImplementation(() => (now += 1000))
}

test('pages follow each other, and only the newest question is answered', async () => {
  slowDown()
  renderWithStore(({ navigation }) => <TicketList navigation={navigation} hierarchyList={NODES} />)
  const [open, done] = asked
  expect([open!.isDone, done!.isDone]).toEqual([false, true])
  await answer(done!, page([], 3))
  await answer(open!, page(rows(1, 20), 21))
  expect(screen.getByText('Incompleted(21)')).toBeVisible()
  expect(screen.getByText('Completed(3)')).toBeVisible()
  expect(screen.getAllByText('Location: Works/Hall 5').length).toBeGreaterThan(1)

  const list = () => screen.getByTestId('stocktakings.list').props
  const count = () => list().data[0].data.length
  const goToEnd = async () => {
    await act(async () => list().onEndReached())
    return asked.at(-1)!
  }
  const second = await goToEnd()
  fireEvent.press(screen.getByText('Incompleted(21)'))
  await answer(second, page(rows(21, 1), 21))
  expect([second.page, count()]).toEqual([2, 20])
  await answer(asked.at(-1)!, page(rows(1, 20), 21))
  await answer(await goToEnd(), page(rows(21, 1), 21))
  expect(count()).toBe(21)

  await act(async () => list().refreshControl.props.onRefresh())
  await answer(asked.at(-1)!, { code: -1, msg: 'No network' })
  expect(screen.getByText('No network')).toBeVisible()
  expect(screen.getByText('Count 1')).toBeVisible()
})
