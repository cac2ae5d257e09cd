/*
 * Fills the sections that a detail screen shows from an order that the service sent. The two
 * initial functions build a basic section with titled rows and an empty order section; the
 * matching `config...` function then writes the values into those same objects. Rows and values
 * meet by position alone, so the titles and the `values` array must keep the same order. The parts
 * of the departments come last and asynchronously, because the links to their files need a stored
 * token.
 */
import type { Id } from '@/app/core/common/id'
import { shownTime } from '@/app/ui/format/shownTime'
import { emptyRows, type DetailSection } from '../../common/formSections'
import { getAlarmLevelString, getBusinessType } from './callInTexts'
import {
  findDepartmentNameWithId,
  toOrderRow,
  type Departments,
  type Maybe,
  type OrderRow,
  type OwnDepartments,
  type SubOrder,
} from './subOrders'

export { getActionTitle, getAlarmLevelString, getBusinessType } from './callInTexts'
export { CallInOrderStatus, findDepartmentNameWithId } from './subOrders'

export enum CallInTicketItemType {
  basicMsg = 8382,
  orderMsg = 8383,
}

/** An order that came by telephone, or from an alarm, as the service sends it. */
export type CallInOrder = {
  readonly type?: unknown
  readonly orderId?: Id
  readonly name?: string
  readonly deptId?: Id
  readonly tel?: string
  readonly orderDate?: Maybe<string>
  readonly content?: Maybe<string>
  readonly mName?: string
  readonly category?: string
  readonly level?: unknown
  readonly value?: Maybe<number | string>
  readonly threshold?: Maybe<number | string>
  readonly subOrderList?: Maybe<readonly SubOrder[]>
}

type Value = Maybe<number | string>
type InfoRow = {
  title: string
  subTitle: Value
  /** Of the alarm, in the row with its name. */
  category?: Value
  threshold?: Value
  value?: Value
}
type BasicSection = DetailSection & {
  readonly sectionType: CallInTicketItemType.basicMsg
  readonly remarkTitle: string
  remark: string
  readonly data: readonly InfoRow[]
}
type OrderSection = DetailSection & {
  readonly sectionType: CallInTicketItemType.orderMsg
  orders: readonly OrderRow[]
}
/**
 * `sectionType` tells the two apart: after comparing it, TypeScript allows `orders` or `remark`
 * and `data`. Go by it rather than by the position in the array.
 */
export type CallInSection = BasicSection | OrderSection
type Sections = readonly CallInSection[]

const newSections = (data: readonly InfoRow[]): CallInSection[] => [
  {
    icon: require('@/app/images/ovrum/airBottle/basic_msg.png'),
    title: '基本信息',
    isExpand: true,
    sectionType: CallInTicketItemType.basicMsg,
    remarkTitle: '受理内容',
    remark: '',
    data,
  },
  {
    title: '工单信息',
    icon: require('@/app/images/ovrum/callin/orderMsg.png'),
    isExpand: true,
    canEdit: false,
    sectionType: CallInTicketItemType.orderMsg,
    orders: [],
  },
]

export const CallInInitialDataInfo = (): CallInSection[] =>
  newSections(emptyRows('业务类型', '工单ID', '报修人', '课室', '报修电话', '报修时间'))

/**
 * The first row also carries three values of the alarm, so it gets their fields from the start.
 * `configCallAlarmDataInfo` overwrites them later.
 */
export const CallAlarmInitialDataInfo = (): CallInSection[] => {
  const [alarm, ...others] = emptyRows(
    '报警名称',
    '报警类别',
    '报警级别',
    '告警设备',
    '报警时间',
    '实际值',
    '设定值',
  )
  return newSections([{ ...alarm!, category: '', threshold: '', value: '' }, ...others])
}

async function withOrders(
  { subOrderList }: CallInOrder,
  sections: Sections,
  departments: Departments,
  ownDepartments: OwnDepartments,
): Promise<CallInSection[]> {
  const orders: OrderRow[] = []
  // One after the other, so the rows keep the order in which the service sent the parts. A null
  // list gives no rows, and the assignment below then still replaces those of an earlier order.
  for (const order of subOrderList ?? []) {
    orders.push(await toOrderRow(order, departments, ownDepartments))
  }
  for (const section of sections) {
    if (section.sectionType === CallInTicketItemType.orderMsg) section.orders = orders
  }
  // The array is new but the sections in it are the ones passed in, already changed. Whoever still
  // holds them sees the new values too.
  return [...sections]
}

const basicSections = (sections: Sections) =>
  sections.filter(section => section.sectionType === CallInTicketItemType.basicMsg)

/**
 * Expects sections from `CallInInitialDataInfo`. The basic section is filled before the function
 * returns; only the order rows wait for the promise.
 */
export function configCallInDataInfo(
  order: CallInOrder,
  sections: Sections,
  departments: Departments,
  ownDepartments: OwnDepartments,
): Promise<CallInSection[]> {
  const type = getBusinessType(order.type)
  for (const section of basicSections(sections)) {
    const values = [
      type,
      order.orderId,
      order.name,
      findDepartmentNameWithId(order.deptId, departments),
      order.tel,
      shownTime(order.orderDate, 'minute'),
    ]
    section.data.forEach((row, index) => {
      row.subTitle = values[index]
    })
    // The type becomes part of three titles: type 2 turns row 2 into '投诉人' and row 5 into '投诉时间'.
    // An unknown type is '', which leaves the bare noun.
    for (const [row, noun] of Object.entries({ 2: '人', 4: '电话', 5: '时间' })) {
      section.data[Number(row)]!.title = `${type}${noun}`
    }
    // Only null and undefined become '-'. An empty text stays empty.
    section.remark = order.content ?? '-'
  }
  return withOrders(order, sections, departments, ownDepartments)
}

/**
 * Expects the seven rows of `CallAlarmInitialDataInfo`. The device comes from a request of its own
 * and may be null; a missing or empty name then shows as '--'.
 */
export function configCallAlarmDataInfo(
  order: CallInOrder,
  device: Maybe<{ readonly DeviceName?: Maybe<string> }>,
  sections: Sections,
  departments: Departments,
  ownDepartments: OwnDepartments,
): Promise<CallInSection[]> {
  const { mName, category, level, orderDate, value, threshold } = order
  for (const section of basicSections(sections)) {
    const values = [
      mName,
      category,
      getAlarmLevelString(level),
      device?.DeviceName || '--',
      shownTime(orderDate, 'minute'),
      value,
      threshold,
    ]
    section.data.forEach((row, index) => {
      row.subTitle = values[index]
    })
    // The actual and the set value also stand in rows 5 and 6. Here they are repeated beside the
    // alarm's name, unformatted, so a value of 0 stays 0.
    Object.assign(section.data[0]!, { category, threshold, value })
    section.remark = order.content ?? '-'
  }
  return withOrders(order, sections, departments, ownDepartments)
}

/**
 * Gives the first editable row, or undefined if there is none. It is the very object held in the
 * section, not a copy.
 */
export const findCanEditOrderList = (sections: Sections): OrderRow | undefined =>
  sections
    .flatMap(section =>
      section.sectionType === CallInTicketItemType.orderMsg ? section.orders : [],
    )
    .find(({ canEdit }) => canEdit)
