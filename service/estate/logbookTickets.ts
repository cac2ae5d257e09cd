/*
 * Makes five inspection tickets for a customer, one for each status, with dates counted from
 * today. A row gives the status, the days and the name, and makeTicket adds the building, the
 * people and tasks that fit the status. The list is made at the first request and then kept by
 * perCustomer, so the dates stay as they were at that moment and later changes to Status or
 * Content are seen by whoever asks again.
 */
import dayjs from 'dayjs'
import type { Customer } from './customers'
import type { HierarchyNode } from './hierarchy'
import { makeTasks, withRemarks, type Tasks } from './logbookTasks'
import { executorsAt, managerAmong } from './people'
import { perCustomer } from './perCustomer'
import type { User } from './users'
import { timeText } from './workOrder'
import { idsOf } from './workOrders'

/**
 * The order of the numbers carries meaning: makeTicket takes everything above executing as filled
 * in.
 */
export const LOGBOOK = {
  notStarted: 1,
  executing: 2,
  submitted: 3,
  sentBack: 4,
  closed: 5,
} as const

type Person = {
  readonly Id: number
  readonly RealName: string
  readonly Photo: string | null
  readonly Phone: string
}

/** A quick inspection of one building, as the service keeps it. */
export type LogbookTicket = {
  readonly Id: number
  readonly TicketNum: string
  readonly ReportId: number
  readonly CustomerId: number
  readonly Name: string
  readonly AssetId: number
  readonly AssetName: string
  readonly CustomerLocation: string
  readonly IsUrgent: boolean
  readonly StartTime: string
  readonly EndTime: string
  readonly CreateTime: string
  readonly CreateUser: number
  readonly CreateUserName: string
  readonly ExecuteUsers: readonly Person[]
  readonly RejectUser: Person | null
  readonly RejectReason: string | null
  readonly RejectTime: string | null
  Status: number
  Content: Tasks
}

/**
 * Both from and to are days relative to today; the hours are set in makeTicket.
 */
type Row = readonly [status: number, from: number, to: number, name: string, isUrgent?: boolean]

const ROWS: readonly Row[] = [
  [LOGBOOK.notStarted, 0, 2, '配电系统快速巡检'],
  [LOGBOOK.executing, 0, 0, '夏季高峰前快速巡检', true],
  [LOGBOOK.submitted, -1, 0, '季度快速巡检'],
  [LOGBOOK.sentBack, -2, 1, '新投运设备快速巡检'],
  [LOGBOOK.closed, -5, -4, '节前快速巡检'],
]

const person = ({ id, realName, phone }: User): Person => ({
  Id: id,
  RealName: realName,
  Photo: null,
  Phone: phone,
})
const at = (day: number, hour: number) =>
  timeText(dayjs().startOf('day').add(day, 'day').hour(hour))

function makeTicket(
  [Status, from, to, name, IsUrgent = false]: Row,
  index: number,
  customer: Customer,
  buildings: readonly HierarchyNode[],
  executors: readonly User[],
): LogbookTicket {
  // Work orders have the numbers below.
  const Id = idsOf(customer.id) + 5001 + index
  // Rows take turns among the buildings: with two of them, the five tickets get 0, 1, 0, 1, 0. At
  // least one building is needed, since the name is read from it below.
  const building = buildings[index % buildings.length]!
  // Has to find someone who holds the right to manage besides the right to execute. The same
  // person appears as the one who rejects.
  const creator = managerAmong(executors)
  const isSentBack = Status === LOGBOOK.sentBack
  const tasks = makeTasks(Status > LOGBOOK.executing)
  // The ticket sent back has from -2 and to 1: created three days ago at 16:00, started two days
  // ago at 09:00, rejected that day at 17:00, and due tomorrow at 18:00.
  return {
    Id,
    TicketNum: `FW${Id}`,
    ReportId: Id,
    CustomerId: customer.id,
    Name: `${building.name}${name}`,
    AssetId: building.id,
    AssetName: building.name,
    CustomerLocation: customer.name,
    IsUrgent,
    StartTime: at(from, 9),
    EndTime: at(to, 18),
    CreateTime: at(from - 1, 16),
    CreateUser: creator.id,
    CreateUserName: creator.realName,
    ExecuteUsers: [person(executors[0]!)],
    RejectUser: isSentBack ? person(creator) : null,
    RejectReason: isSentBack ? '请重新拍摄变压器铭牌。' : null,
    RejectTime: isSentBack ? at(from, 17) : null,
    Status,
    Content: isSentBack ? withRemarks(tasks) : tasks,
  }
}

export const logbookOf = perCustomer((estate, customer) => {
  const buildings = estate.hierarchy(customer.id).filter(({ type }) => type === 'jz')
  const executors = executorsAt(estate.users, customer.id)
  return ROWS.map((row, index) => makeTicket(row, index, customer, buildings, executors))
})
