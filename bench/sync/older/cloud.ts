import dayjs from 'dayjs'
import { CUSTOMERS } from '@/service/estate/customers'
import { makeInspection, type MainItem } from '@/service/estate/inspections'
import { makeUsers } from '@/service/estate/users'
import {
  INSPECTION,
  newOrder,
  ORDER,
  orderRecord,
  type WorkOrder,
} from '@/service/estate/workOrder'
import { asExecutor } from '@/service/estate/workOrders'
import { Refusal } from '@/service/feature'
import { fault, result } from '@/service/replies'
import * as life from '@/service/routes/tickets/orderLife'
import * as threads from '@/service/routes/tickets/orderThreads'
import { takeUpload, type UploadEntry } from '@/service/routes/tickets/orderUpload'

const [me, , , , colleague] = makeUsers()
export const ME = me!
const COLLEAGUE = { ...colleague!, privileges: ME.privileges }
/** Logs with this in their text are never taken. */
export const UNWANTED = 'unwanted'

export type CloudOrder = WorkOrder & {
  /** Each status that the user of the phone has set. */
  readonly taken: number[]
}

/** What the tasks of the logbook ticket hold. */
export type CloudTasks = Record<string, { readonly Note: string }>

function makeOrder(id: number): CloudOrder {
  const isInspection = id === 3
  const order = newOrder(id, CUSTOMERS[0]!, COLLEAGUE, {
    TicketType: isInspection ? INSPECTION : 4,
    Status: ORDER.executing,
    Executors: [asExecutor(ME)],
    ...(isInspection && { InspectionContent: makeInspection(0, 1) }),
    Process: [{ Time: '2027-02-28 12:00:00', UserName: COLLEAGUE.name }],
  })
  return { ...order, taken: [] }
}

/** The older service with three work orders and a logbook ticket. `now` is its own clock. */
export function createCloud(now: () => number) {
  const orders = new Map([1, 2, 3].map(id => [String(id), makeOrder(id)]))
  const logbook = {
    Id: 4,
    Status: 1,
    Content: { door: { Note: '' }, lamp: { Note: '' } } as CloudTasks,
  }
  const files = new Map<string, string>()
  /** What the user has entered into the inspection on another device, by main item. */
  const enteredElsewhere: string[] = []
  let signatureCount = 0

  function needWanted(entry: { readonly Content?: string }) {
    if (entry.Content?.includes(UNWANTED)) throw new Refusal('050001251999')
  }

  function sign(order: CloudOrder, content: string, type: 0 | 1) {
    const key = `sign-${(signatureCount += 1)}`
    files.set(key, content)
    order[type === 1 ? 'ChiefOperatorSignFilePath' : 'SignFilePath'] = key
  }

  function upload(order: CloudOrder, entries: readonly UploadEntry[]) {
    for (const entry of entries)
      if (entry.OperationType === 5) needWanted(entry.Payload.TicketLogContent)
    takeUpload(order, ME, entries)
    const statuses = { 2: ORDER.submitted, 4: ORDER.closed } as Record<number, number>
    order.taken.push(...entries.flatMap(({ OperationType }) => statuses[OperationType] ?? []))
  }

  function changeOrder(order: CloudOrder, action: string, body: never) {
    const { content = '', signatureType = 0 } = Object(body)
    switch (action) {
      case 'submit':
        return upload(order, body)
      case 'auth':
        life.submit(order, ME)
        return void order.taken.push(ORDER.submitted)
      case 'close':
        life.close(order, ME, content)
        return void order.taken.push(ORDER.closed)
      case 'execute':
        return life.saveItems(order, ME, body as readonly MainItem[])
      case 'setSummary':
        return life.setSummary(order, ME, content)
      default:
        return sign(order, content, signatureType)
    }
  }

  function changeLog(order: CloudOrder, action: string, body: never, logId?: string) {
    const entry = body as threads.Entry
    if (action === 'delete') return threads.deleteLog(order, ME, logId)
    needWanted(entry)
    return void (action === 'create' ? threads.addLog : threads.changeLog)(order, ME, entry)
  }

  function take(path: string, body: never): unknown {
    // Slow requests are reported, too.
    if (!path.startsWith('/qoxapi/')) return true
    const steps = path.split('/').slice(3)
    if (steps[0] === 'images') {
      if (steps[1] === 'upload') return void files.set(decodeURIComponent(steps[2]!), '')
      return (body as readonly string[]).forEach(key => files.delete(key))
    }
    if (steps[0] === 'LogBookTickets') {
      if (body === null) return logbook
      const [{ status, content }] = body as [{ status?: number; content?: CloudTasks }]
      Object.assign(logbook, { Status: status ?? logbook.Status })
      Object.assign(logbook.Content, content)
      return [{ IsSuccess: true, Code: '0' }]
    }
    const [, first = '', second, third] = steps
    const { ticketId, TicketId, id } = Object(body)
    const order = orders.get(String(ticketId ?? TicketId ?? id ?? (body ? second : first)))!
    if (body === null) return second === 'logs' ? order.Logs : orderRecord(order)

    if (first === 'ticketlogs') changeLog(order, second!, body, third)
    else changeOrder(order, first, body)
    return orderRecord(order)
  }

  /** What it notes, it notes by its own clock, whatever is done to the phone's. */
  function atItsTime<T>(work: () => T): T {
    const phoneTime = Date.now()
    jest.setSystemTime(now())
    try {
      return work()
    } finally {
      jest.setSystemTime(phoneTime)
    }
  }

  return {
    orders,
    logbook,
    files,
    enteredElsewhere,
    /** The user fills in the third check of a main item on another device. */
    enterElsewhere: (main: number, Result: string) =>
      atItsTime(() => {
        const order = orders.get('3')!
        if (order.Status !== ORDER.executing && order.Status !== ORDER.sentBack) return
        const item = order.InspectionContent![0].MainItems[main]!
        const SubItems = item.SubItems.with(2, { ...item.SubItems[2]!, Result })
        life.saveItems(order, ME, [{ ...item, SubItems }])
        enteredElsewhere[main] = Result
      }),
    /** A colleague sends a submitted order back, or changes something about another. */
    interfere: (id: string) =>
      atItsTime(() => {
        const order = orders.get(id)!
        if (order.Status === ORDER.submitted) life.sendBack(order, COLLEAGUE, 'Again')
        else
          order.Process.push({
            Time: dayjs().format('YYYY-MM-DD HH:mm:ss'),
            UserName: COLLEAGUE.name,
          })
      }),
    answer: (path: string, body: never): object =>
      atItsTime(() => {
        try {
          return structuredClone(result(take(path, body)))
        } catch (error) {
          if (error instanceof Refusal) return fault(error.code)
          throw error
        }
      }),
  }
}
