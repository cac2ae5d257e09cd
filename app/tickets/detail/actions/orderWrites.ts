import dayjs from 'dayjs'
import type { ApiCallAction } from '@/app/core/common/actions'
import { sameId, type Id } from '@/app/core/common/id'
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
import { TICKET_STATUS, TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { askOrder } from '@/app/tickets/detail/loadOrder'
import { changedItems, holdsEdits, type ItemEdits } from '@/app/tickets/inspection/items/itemEdits'

const { notStarted, executing, submitted, closed, rejected } = TICKET_STATUS
const isUnderWay = ({ Status }: ServerTicket) => Status === executing || Status === rejected

/** The rush repair's executor has come to the site. */
export const ARRIVED = 3

/** Where the answer gets lost, the order itself tells whether it was done. */
const sure = (call: ApiCallAction, id: Id, isDone: (order: ServerTicket) => boolean) => ({
  ...call,
  async find(): Promise<ServerTicket | undefined> {
    const order = await askOrder(id)
    return isDone(order) ? order : undefined
  },
})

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

/** What changes an order at the service, each to be dispatched. */
export const orderWrites = {
  accept: ({ Id }: ServerTicket) => sure(acceptTicket(Id), Id, ({ IsDJD }) => !IsDJD),
  reject: ({ Id }: ServerTicket, userId: Id | undefined) =>
    sure(
      rejectTicket(Id),
      Id,
      ({ Executors }) => !Executors?.some(({ UserId }) => sameId(UserId, userId)),
    ),
  begin({ Id, TicketType }: ServerTicket) {
    const isArrival = TicketType === TICKET_TYPE.rushRepair
    return sure(execute({ TicketId: Id }, isArrival), Id, ({ Status, UserTicketStatus }) =>
      isArrival ? UserTicketStatus === ARRIVED : Status !== notStarted,
    )
  },
  submit: ({ Id }: ServerTicket) =>
    sure(submitTicket(Id), Id, order => order.Status === submitted || order.Status === closed),
  close: ({ Id, ChiefOperatorConductResult }: ServerTicket) =>
    sure(finish(Id, ChiefOperatorConductResult), Id, ({ Status }) => Status === closed),
  plan: (body: DispatchedTicket) => sure(createTicket(body, true), body.Id, isPlannedAs(body)),
  remove: ({ Id }: ServerTicket) => ({
    ...deleteTicket(Id),
    async find(): Promise<true | undefined> {
      const held = await askTicket(loadTicketById(Id).url)
      if (held === 'unreached') throw new Error('Nobody knows whether the order is there.')
      return held === 'gone' || undefined
    },
  }),

  saveItems: ({ Id, InspectionContent }: ServerTicket, edits: ItemEdits) =>
    sure(
      submitPatrolTicketItems(Id, changedItems(InspectionContent, edits)),
      Id,
      order => isUnderWay(order) && holdsEdits(order.InspectionContent, edits),
    ),
  saveSummary: ({ Id }: ServerTicket, text: string) =>
    sure(setSummary(Id, text), Id, ({ Summary }) => (Summary ?? '') === text),
}
