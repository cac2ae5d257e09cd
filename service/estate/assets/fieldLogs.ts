/*
 * Makes the notes that a customer's devices start with. The same rows are repeated for each
 * matching device, with dates counted back from today, and each note gets an id from which its
 * customer can be worked out again. Text, time and pictures may change later; id, node and author
 * may not.
 */
import dayjs from 'dayjs'
import { executorsAt } from '../people'
import { perCustomer } from '../perCustomer'
import { timeText } from '../workOrder'
import { assetsOf, NODE } from './nodes'

/** A note at a node, under the names of the service. */
export type FieldLog = {
  readonly Id: number
  readonly HierarchyId: number
  Content: string
  readonly CreateUserName: string
  UpdateTime: string
  ScenePictures: readonly { readonly ScenePictureId: string }[]
}

/**
 * The author is a position among the customer's executors, so there must be at least two of them.
 */
type Row = readonly [daysAgo: number, author: number, content: string, pictures: readonly string[]]

// prettier-ignore
const ROWS: readonly Row[] = [
  [1, 0, '柜门锁扣松动，已临时固定，下次停电时更换。', ['photo-panel.png', 'photo-breaker.png']],
  [12, 1, '红外测温：A相出线端子58℃，B相52℃，C相51℃。负荷约960A，持续观察A相。', ['photo-breaker.png']],
  [40, 1, '', ['photo-panel.png']],
  [95, 0, '更换合闸指示灯，试验正常。', []],
]

/** The ids tell the customer, so that one of them alone finds its log. */
export const idsOfLogs = (customerId: number): number => customerId * 100_000
/**
 * This holds while a customer has fewer than 100,000 notes: 1200007 leads back to customer 12.
 */
export const customerOfLog = (id: number): number => Math.floor(id / 100_000)

/** The last one first. */
export const fieldLogsOf = perCustomer<FieldLog>((estate, { id: customerId }) => {
  const people = executorsAt(estate.users, customerId)
  const devices = assetsOf(estate, customerId).filter(
    ({ type, name }) => type === NODE.device && name.endsWith('框架断路器'),
  )
  // Ids run on across devices. For customer 12, the third row of the second device gets 1200000 +
  // 1 * 4 + 2 + 1 = 1200007.
  return devices.flatMap(({ id: HierarchyId }, device) =>
    ROWS.map(([daysAgo, author, Content, pictures], index) => ({
      Id: idsOfLogs(customerId) + device * ROWS.length + index + 1,
      HierarchyId,
      Content,
      CreateUserName: people[author]!.realName,
      UpdateTime: timeText(dayjs().subtract(daysAgo, 'day').hour(10).minute(25)),
      ScenePictures: pictures.map(ScenePictureId => ({ ScenePictureId })),
    })),
  )
})
