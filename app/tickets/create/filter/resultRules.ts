import dayjs from 'dayjs'
import { isEmptyString } from '@/app/core/common/commonUtils'
import {
  TICKET_TYPE,
  type InspectionSubItem,
  type ServerTicket,
} from '@/app/offline/records/ticketRecords'

/** A work order; or a logbook ticket, which has a name and a place in the words of the service. */
export type FoundTicket = ServerTicket & {
  readonly Name?: string
  readonly CustomerLocation?: string
  readonly HasError?: boolean
}

const NOT_STARTED = 1
const EXECUTING = 2
/** Of a logbook ticket, 5 says that it is closed. */
const AWAITS_DISPATCH = 5

/** It should have begun, or have been done, before today. */
export function isOverdue(
  { Status, StartTime, EndTime }: FoundTicket,
  isService: boolean,
  today: dayjs.Dayjs,
): boolean {
  if (Status === EXECUTING) return dayjs(EndTime).isBefore(today, 'day')
  const isWaiting = Status === NOT_STARTED || (Status === AWAITS_DISPATCH && !isService)
  return isWaiting && dayjs(StartTime).isBefore(today, 'day')
}

const isOutside = ({ Result, MinValue, MaxValue }: InspectionSubItem): boolean =>
  ![Result, MinValue, MaxValue].some(isEmptyString) &&
  (Number(Result) > Number(MaxValue) || Number(Result) < Number(MinValue))

/** By the kind of item: a judgement, a reading, a remark. */
const FINDINGS = new Map<unknown, (item: InspectionSubItem) => boolean>([
  [1, ({ Result }) => Result === false],
  [2, isOutside],
  [3, ({ Result }) => Boolean(Result)],
])

/** An inspection has found something wrong. */
export function hasFinding({ TicketType, InspectionContent }: FoundTicket): boolean {
  if (TicketType !== TICKET_TYPE.inspection) return false
  const items = InspectionContent?.[0]?.MainItems ?? []
  return items.some(({ ValueType, SubItems }) =>
    SubItems?.some(item => FINDINGS.get(ValueType)?.(item)),
  )
}

/** The task, without its line breaks. */
export const taskOf = ({ TicketType, Content }: FoundTicket): string =>
  TicketType === TICKET_TYPE.inspection ? '详见作业程序' : (Content ?? '').split('\n').join(' ')
