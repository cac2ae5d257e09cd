import dayjs from 'dayjs'
import { TimeFormatYMDHM, TimeFormatYMDHMS } from '@/app/core/common/commonUtils'
import { isRecord, parseJson } from '@/app/core/common/json'
import type { Id } from '@/app/core/common/id'
import { withoutNulls, type SubstationCircuit } from './billRecords'

/**
 * What a section of the paper holds; `orderNumber` is the section's number:
 *  1: person in charge, team
 *  2: members (a list here, one text for the service), their number
 *  7: start, signatures of the permitter and of the person in charge
 *  8: former and new person in charge, time of the change, signature of the issuer
 *  9: new end, signatures of the person in charge and of the duty officer
 * 10: end, signatures of the person in charge and of the permitter, earthing switches, earthing
 *     groups removed, signature of the duty officer
 */
export type OrderContent = {
  readonly key1?: string | readonly string[]
  readonly key2?: string
  readonly key3?: string
  readonly key4?: string
  readonly key5?: string
  readonly key6?: string
}

export type WorkOrderItem = {
  readonly orderNumber: 1 | 2 | 7 | 8 | 9 | 10
  /** A text that is no JSON stays as it came, and goes back so. */
  readonly contentJson?: OrderContent | string
}

export type SafetyMeasureItem = {
  readonly orderNumber: number
  /** Steps of one group follow each other, and are completed together. */
  readonly stepGroup: string
  readonly action: string
  readonly content: string
  /** 1 where the step names circuits. */
  readonly whetherShowLoop?: number
  readonly circuitHierarchyId?: readonly Id[]
  readonly circuitHierarchyName?: readonly SubstationCircuit[]
  /** 2 when its group is done. */
  readonly operateStatus?: number
}

export type SafetyMeasure = {
  readonly safetyMeasureItems?: readonly SafetyMeasureItem[]
  /** The four signatures, in the order in which they are given. */
  readonly safetyWorkUserSign?: string
  readonly safetyDutyUserSign?: string
  readonly safetyPermitUserSign?: string
  readonly safetyPermitDutyUserSign?: string
  readonly safetyAcceptTime?: string
}

export type WorkBill = {
  readonly id?: Id
  readonly code?: string
  readonly customerId?: Id
  readonly customerName?: string
  readonly createSubstationHierarchyId?: Id
  readonly createSubstationHierarchyName?: string
  /** Where the work takes place. */
  readonly acceptSubstationHierarchyId?: Id
  readonly acceptSubstationHierarchyName?: string
  readonly commandTicketId?: Id
  readonly commandTicketType?: number
  readonly commander?: string
  readonly commandReceiver?: string
  readonly workTicketOrderItems?: readonly WorkOrderItem[]
  readonly workContent?: string
  readonly planStartTime?: string
  readonly planEndTime?: string
  readonly workPlaceName?: string
  /** None where the place was typed. */
  readonly workPlaceId?: Id
  readonly circuitHierarchyName?: readonly SubstationCircuit[]
  readonly circuitHierarchyId?: readonly Id[]
  readonly safetyMeasure?: SafetyMeasure
  /** 2 passed; 1 failed, which voids the bill. */
  readonly executionResult?: number
  readonly content?: string
  readonly completeWorkUserSign?: string
  readonly completeTime?: string
  readonly processComplete?: boolean
  readonly workTicketOperationList?: readonly {
    readonly id?: Id
    readonly status?: number
    readonly operationType?: number
    readonly circuitHierarchyId?: Id
  }[]
}

const MEMBERS = 2
const BETWEEN_NAMES = '、'

/** What is no time stays as it is: formatting nothing would give the present. */
function inFormat(time: string | undefined, format: string): string | undefined {
  const moment = dayjs(time || null)
  return moment.isValid() ? moment.format(format) : time
}

const toMinute = (time?: string) => inFormat(time, TimeFormatYMDHM)
const toSecond = (time?: string) => inFormat(time, TimeFormatYMDHMS)

function readItem(item: WorkOrderItem): WorkOrderItem {
  const { contentJson } = item
  const content = typeof contentJson === 'string' ? parseJson(contentJson) : contentJson
  return isRecord(content) ? { ...item, contentJson: content } : item
}

/** The bill as the service answers it, with its times up to the minute and its sections as records. */
export function readWorkBill(answer: unknown): WorkBill | undefined {
  const bill = withoutNulls<WorkBill>(answer)
  if (!bill) return undefined
  const safetyMeasure = withoutNulls<SafetyMeasure>(bill.safetyMeasure)
  return {
    ...bill,
    planStartTime: toMinute(bill.planStartTime),
    planEndTime: toMinute(bill.planEndTime),
    completeTime: toMinute(bill.completeTime),
    ...(safetyMeasure && {
      safetyMeasure: {
        ...safetyMeasure,
        safetyAcceptTime: toMinute(safetyMeasure.safetyAcceptTime),
      },
    }),
    workTicketOrderItems: bill.workTicketOrderItems?.map(readItem),
  }
}

/** The members of the team, however the section holds them. */
export function membersOf(names: OrderContent['key1']): readonly string[] {
  if (typeof names === 'string') return names.split(BETWEEN_NAMES).filter(Boolean)
  return names ?? []
}

/** For the requests that create a bill, or save what its issuer has filled in. */
export const withFullTimes = (bill: WorkBill): WorkBill => ({
  ...bill,
  planStartTime: toSecond(bill.planStartTime),
  planEndTime: toSecond(bill.planEndTime),
})

function sentItem(item: WorkOrderItem): WorkOrderItem {
  const { orderNumber, contentJson } = item
  if (!isRecord(contentJson)) return item
  const { key1 } = contentJson as OrderContent
  const isList = orderNumber === MEMBERS && Array.isArray(key1)
  const members = isList && { key1: key1.join(BETWEEN_NAMES), key2: String(key1.length) }
  return { ...item, contentJson: JSON.stringify({ ...contentJson, ...members }) }
}

/** For the requests that save sections: each travels as a text, and the team as its names in one. */
export const sentItems = (
  items: readonly WorkOrderItem[] = [],
  orderNumber?: WorkOrderItem['orderNumber'],
): readonly WorkOrderItem[] =>
  items.filter(item => !orderNumber || item.orderNumber === orderNumber).map(sentItem)
