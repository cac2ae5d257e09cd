/*
 * Builds the recurring maintenance plans of a customer from a fixed table. Each row finds its
 * assets by a part of their names in the hierarchy, and counts its task days from today, so the
 * dates move with the calendar. Work orders are read as well, since a task points to the order of
 * the same title that starts on its day.
 */
import dayjs from 'dayjs'
import { instruction } from '../documents'
import { buildingOf } from '../oldHierarchy'
import { executorsAt, managerAmong } from '../people'
import { perCustomer } from '../perCustomer'
import { timeText } from '../workOrder'
import { ordersOf } from '../workOrders'

/** Work that comes again and again, under the names of the service. */
export type MaintenancePlan = {
  readonly Id: number
  readonly Title: string
  readonly Content: string
  /** How often, what for, and of which kind, each as a code. */
  readonly Intervals: number
  readonly SysClass: number
  readonly PlanType: number
  readonly AssetMaintains: readonly { HierarchyId: number; HierarchyName: string }[]
}

/**
 * The three codes are taken apart by position, so their order here must match that of the
 * destructuring in `plansOf`.
 */
type Row = readonly [
  title: string,
  content: string,
  codes: readonly [interval: number, system: number, type: number],
  /** Part of the names of the assets. */
  where: string,
  /** Days from today. */
  tasks: readonly number[],
  more?: Readonly<Record<string, unknown>>,
]

const DOCUMENTS = [
  { DocumentId: 81, DocumentName: '保养作业指导书.pdf', Size: instruction.length, OssKey: null },
  {
    DocumentId: 82,
    DocumentName: '变压器检修要点.pdf',
    Size: instruction.length,
    OssKey: 'guide-transformer.pdf',
  },
]
const FINISHED = 3
const OPEN = 1

// A task has the work order of the plan's name, where there is one on its day.
// prettier-ignore
const ROWS: readonly Row[] = [
  ['干式变压器季度保养', '停电后清扫绝缘子与线圈表面，检查风机与温控器，紧固高低压侧接线端子，记录绕组温度。\n1. 停电、验电、挂接地线，悬挂标示牌。\n2. 清扫线圈表面与风道，检查绝缘有无裂纹、放电痕迹。\n3. 检查温控器显示值与红外测温是否一致，手动启动风机。\n4. 按力矩表紧固高低压侧端子，并做标记。\n5. 测量绝缘电阻，与上次记录比较。\n6. 拆除接地线，送电后观察30分钟并记录温度。',
    [6, 1, 5], '干式变压器', [0, 91, 182], { Documents: DOCUMENTS }],
  ['低压柜除尘紧固', '清扫柜内积尘，按力矩紧固母排与接线端子。', [8, 1, 4], '柜', [-3, 179]],
  ['全厂停电应急演练', '', [7, 2, 2], '低压配电室', [24], { EndDateTime: null, AssetNames: null }],
]

/**
 * Goes to midnight before adding days, so that only whole hours come out: `at(-3, 9)` is 09:00
 * three days ago.
 */
const at = (day: number, hour = 0) => timeText(dayjs().startOf('day').add(day, 'day').hour(hour))

/**
 * Leaves two digits for the plan: the first plan of customer 2001 is 200101, and dividing by 100
 * leads back to 2001. This holds for up to 99 rows.
 */
export const idsOfPlans = (customerId: number): number => customerId * 100
export const customerOfPlan = (id: number): number => Math.floor(id / 100)

export const plansOf = perCustomer<MaintenancePlan>((estate, customer) => {
  const nodes = estate.hierarchy(customer.id)
  const orders = ordersOf(estate, customer.id)
  const creator = managerAmong(executorsAt(estate.users, customer.id))
  return ROWS.map(([Title, Content, codes, where, days, more], index) => {
    // A short part such as 柜 matches many nodes, hence the cut at 40.
    const assets = nodes.filter(({ name }) => name.includes(where)).slice(0, 40)
    const [Intervals, SysClass, PlanType] = codes
    const order = orders.find(each => each.Title === Title)
    // `more` is spread last so that a row can replace what was worked out, such as the end date or
    // the documents. A task on day 0 still counts as open; only earlier days are finished.
    return {
      Id: idsOfPlans(customer.id) + index + 1,
      Title,
      Content,
      Intervals,
      SysClass,
      PlanType,
      AssetNames: assets.map(({ name }) => name),
      BuildingNames: [...new Set(assets.map(asset => buildingOf(nodes, asset).name))],
      AssetMaintains: assets.map(({ id, name }) => ({ HierarchyId: id, HierarchyName: name })),
      StartDateTime: at(-200),
      EndDateTime: at(530),
      CreateDateTime: at(-203, 16),
      CreateUserName: creator.realName,
      CustomerId: customer.id,
      CustomerName: customer.name,
      Documents: null,
      MaintainTasks: days.map((day, task) => ({
        Id: (idsOfPlans(customer.id) + index + 1) * 100 + task + 1,
        PlanDateTime: at(day),
        TicketId: order?.StartTime === at(day, 9) ? order.Id : null,
        Status: day < 0 ? FINISHED : OPEN,
      })),
      ...more,
    }
  })
})
