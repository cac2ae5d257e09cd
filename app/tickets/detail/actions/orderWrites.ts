import dayjs from 'dayjs'
import { recordsIn, type ApiCallAction } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { holds } from '@/app/core/net/holds'
import { untilRequestsEnd } from '@/app/core/net/sureWrite'
import { createTicket, deleteTicket } from '@/app/tickets/data/actions/formActions'
import {
  acceptTicket,
  execute,
  finish,
  loadTicketById,
  rejectTicket,
  setSummary,
  submitPatrolTicketItems,
  submitTicket,
} from '@/app/tickets/data/actions/workOrderActions'
import type { DispatchedTicket } from '@/app/tickets/data/formRecords'
import { askTicket } from '@/app/offline/serviceAnswers'
import { ticketCache } from '@/app/offline/ticketCache'
import { workOrderSync } from '@/app/offline/workOrderSync'
import { TICKET_STATUS, TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { askOrder } from '@/app/tickets/detail/loadOrder'
import {
  changedItems,
  holdsEdits,
  withEdits,
  type ItemEdits,
} from '@/app/tickets/inspection/items/itemEdits'

const { notStarted, executing, submitted, closed, rejected } = TICKET_STATUS
const isUnderWay = ({ Status }: ServerTicket) => Status === executing || Status === rejected

/** The rush repair's executor has come to the site. */
export const ARRIVED = 3

/** A change of an order at the service, and how the order is then. */
export type OrderWrite = {
  readonly call: ApiCallAction
  readonly news: Partial<ServerTicket>
}

/** Where the answer gets lost, the order itself tells whether it was done. */
const sure = (
  call: ApiCallAction,
  id: Id,
  news: Partial<ServerTicket>,
  isDone: (order: ServerTicket) => boolean,
): OrderWrite => ({
  call: {
    ...call,
    // An earlier save must not arrive behind this one: it would bring back its entries.
    work: `order ${id}`,
    async find(): Promise<ServerTicket | undefined> {
      const order = await askOrder(id)
      return isDone(order) ? order : undefined
    },
  },
  news,
})

/**
 * Changes an order at the service, and answers whether that succeeded. What this phone holds of the
 * order is then as new: the next load may get lost, and the work go on in a cellar.
 */
export const changeOrder =
  (id: Id, { call, news }: OrderWrite): Thunk<Promise<boolean>> =>
  async dispatch => {
    const noteArrival = workOrderSync.noteDeparture(String(id))
    const isDone = await dispatch(call)
    if (isDone) await ticketCache.showTaken(id, news)
    // A request that was given up goes on: what waits here must not overtake it.
    if (isDone) noteArrival(true)
    else void untilRequestsEnd().then(() => noteArrival(false))
    return isDone
  }

const isPlannedAs =
  ({ Executors, StartTime, EndTime }: DispatchedTicket) =>
  (order: ServerTicket): boolean => {
    const held = new Set(order.Executors?.map(({ UserId }) => String(UserId)))
    return (
      held.size === Executors.length &&
      Executors.every(({ UserId }) => held.has(String(UserId))) &&
      dayjs(order.StartTime).isSame(StartTime) &&
      dayjs(order.EndTime).isSame(EndTime)
    )
  }

const hasExecutor = ({ Executors }: ServerTicket, userId?: Id) =>
  recordsIn({ Executors }, 'Executors').some(({ UserId }) => sameId(UserId, userId))

export const orderWrites = {
  accept: ({ Id }: ServerTicket) =>
    sure(acceptTicket(Id), Id, { IsDJD: false }, ({ IsDJD }) => !IsDJD),
  reject(order: ServerTicket, userId: Id | undefined) {
    const { Id } = order
    const others = recordsIn(order, 'Executors').filter(({ UserId }) => !sameId(UserId, userId))
    // Who was no executor before has not refused it.
    const wasExecutor = hasExecutor(order, userId)
    return sure(
      rejectTicket(Id),
      Id,
      { Executors: others },
      now => wasExecutor && !hasExecutor(now, userId),
    )
  },
  begin({ Id, TicketType }: ServerTicket) {
    const isArrival = TicketType === TICKET_TYPE.rushRepair
    return sure(
      execute({ TicketId: Id }, isArrival),
      Id,
      { Status: executing, ...(isArrival && { UserTicketStatus: ARRIVED }) },
      ({ Status, UserTicketStatus }) =>
        isArrival ? UserTicketStatus === ARRIVED : Status !== notStarted,
    )
  },
  submit: ({ Id }: ServerTicket) =>
    sure(
      submitTicket(Id),
      Id,
      { Status: submitted },
      order => order.Status === submitted || order.Status === closed,
    ),
  close: ({ Id, ChiefOperatorConductResult }: ServerTicket) =>
    sure(
      finish(Id, ChiefOperatorConductResult),
      Id,
      { Status: closed, ChiefOperatorConductResult },
      // Somebody else may have closed it, in other words.
      order => order.Status === closed && holds(order, { ChiefOperatorConductResult }),
    ),
  /** `news` shows who carries the order out, and when. */
  plan: (body: DispatchedTicket, news: Partial<ServerTicket>) =>
    sure(createTicket(body, true), body.Id, news, isPlannedAs(body)),
  remove: ({ Id }: ServerTicket): ApiCallAction => ({
    ...deleteTicket(Id),
    async find(): Promise<true | undefined> {
      const held = await askTicket(loadTicketById(Id).url)
      if (held === 'unreached') throw new Error('Nobody knows whether the order is there.')
      return held === 'gone' || undefined
    },
  }),

  /** `now` is the order as the service has it: a main item travels whole. */
  saveItems(now: ServerTicket, edits: ItemEdits) {
    const { Id, InspectionContent } = now
    return sure(
      submitPatrolTicketItems(Id, changedItems(InspectionContent, edits)),
      Id,
      { InspectionContent: withEdits(InspectionContent, edits) },
      order => isUnderWay(order) && holdsEdits(order.InspectionContent, edits),
    )
  },
  saveSummary: ({ Id }: ServerTicket, text: string) =>
    sure(setSummary(Id, text), Id, { Summary: text }, ({ Summary }) => holds(Summary, text)),
}
