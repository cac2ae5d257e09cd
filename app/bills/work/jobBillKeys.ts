import {
  membersOf,
  type OrderContent,
  type SafetyMeasure,
  type WorkBill,
  type WorkOrderItem,
} from '@/app/bills/data/workBill'
import { isRecord } from '@/app/core/common/json'

export type OrderNumber = WorkOrderItem['orderNumber']
type OrderKey = keyof OrderContent

/**
 * Every place of a bill that holds one value, by its way there: "7.key1" lies in section 7. What two
 * people do to one bill is kept apart by these.
 */
export type BillValues = Omit<WorkBill, 'safetyMeasure' | 'workTicketOrderItems'> & {
  readonly [Key in keyof SafetyMeasure as `safetyMeasure.${Key}`]: SafetyMeasure[Key]
} & { readonly [Place in `${OrderNumber}.${Exclude<OrderKey, 'key1'>}`]?: string } & {
  readonly [Place in `${OrderNumber}.key1`]?: string | readonly string[]
}
export type BillPlace = keyof BillValues

/** The items of the paper by the first letters of their Chinese names, and where a bill holds each. */
export const jobBillKeys = {
  BDS: 'acceptSubstationHierarchyName',
  GZFZR: '1.key1',
  BZ: '1.key2',
  GZBYY: '2.key1',
  RS: '2.key2',
  GZNR: 'workContent',
  GZDD: 'workPlaceName',
  JH_START: 'planStartTime',
  JH_END: 'planEndTime',
  ASSETS: 'circuitHierarchyName',
  TABLE_SIGN1: 'safetyMeasure.safetyWorkUserSign',
  TABLE_SIGN2: 'safetyMeasure.safetyDutyUserSign',
  TABLE_SIGN3: 'safetyMeasure.safetyPermitUserSign',
  TABLE_SIGN4: 'safetyMeasure.safetyPermitDutyUserSign',
  XK_TIME: '7.key1',
  XK_SIGN1: '7.key2',
  XK_SIGN2: '7.key3',
  BD_OLD: '8.key1',
  BD_NOW: '8.key2',
  BD_TIME: '8.key3',
  BD_SIGN: '8.key4',
  YQ_TIME: '9.key1',
  YQ_SIGN1: '9.key2',
  YQ_SIGN2: '9.key3',
  ZJ_TIME: '10.key1',
  ZJ_SIGN1: '10.key2',
  ZJ_SIGN2: '10.key3',
  ZJ_JDD: '10.key4',
  ZJ_GROUP: '10.key5',
  ZJ_SIGN3: '10.key6',
  JX_RESULT: 'executionResult',
  REMARK: 'content',
  HS_SIGN: 'completeWorkUserSign',
} as const satisfies Record<string, BillPlace>
export type ItemKey = keyof typeof jobBillKeys

/** The signatures below the safety measures, in the order in which they are given. */
export const tableSignKeys = ['TABLE_SIGN1', 'TABLE_SIGN2', 'TABLE_SIGN3', 'TABLE_SIGN4'] as const
export type TableSign = (typeof tableSignKeys)[number]
export const isTableSign = (key: ItemKey): key is TableSign =>
  (tableSignKeys as readonly ItemKey[]).includes(key)

const SIGNATURE = /SIGN/
export const isSignature = (key: ItemKey): boolean => SIGNATURE.test(key)

/** Undefined for what lies outside the numbered sections that hold texts of their own. */
export function sectionOf(place: string): OrderNumber | undefined {
  const section = Number.parseInt(place, 10)
  return Number.isNaN(section) ? undefined : (section as OrderNumber)
}

/** "safetyMeasure.safetyWorkUserSign" gives both names. */
const partsOf = (place: string) => place.split('.') as [string, string?]

function contentOf(bill: WorkBill, section: OrderNumber): OrderContent {
  const item = bill.workTicketOrderItems?.find(({ orderNumber }) => orderNumber === section)
  return isRecord(item?.contentJson) ? item.contentJson : {}
}

export function valueAt<P extends BillPlace>(bill: WorkBill, place: P): BillValues[P] {
  const section = sectionOf(place)
  const [field, part] = partsOf(place)
  const holder = section ? contentOf(bill, section) : part ? bill.safetyMeasure : bill
  return (holder as Record<string, unknown> | undefined)?.[part ?? field] as BillValues[P]
}

export function withValue(bill: WorkBill, place: string, value: unknown): WorkBill {
  const section = sectionOf(place)
  const [field, part] = partsOf(place)
  if (!part) return { ...bill, [field]: value }
  if (!section) return { ...bill, safetyMeasure: { ...bill.safetyMeasure, [part]: value } }

  const { workTicketOrderItems: items = [] } = bill
  const contentJson = { ...contentOf(bill, section), [part]: value }
  const isThere = items.some(({ orderNumber }) => orderNumber === section)
  return {
    ...bill,
    workTicketOrderItems: isThere
      ? items.map(item => (item.orderNumber === section ? { ...item, contentJson } : item))
      : [...items, { orderNumber: section, contentJson }],
  }
}

export const crewOf = (bill: WorkBill): readonly string[] => membersOf(valueAt(bill, '2.key1'))

/** A list without an entry, and an empty text, are as good as nothing. */
export function isFilled(bill: WorkBill, key: ItemKey): boolean {
  const value = valueAt(bill, jobBillKeys[key])
  return Array.isArray(value) ? value.length > 0 : Boolean(value)
}

export const areFilled = (bill: WorkBill, ...keys: readonly ItemKey[]): boolean =>
  keys.every(key => isFilled(bill, key))
