/*
 * Builds the work orders that a customer starts with, from one fixed table of rows. `ordersOf`
 * looks up the customer's hierarchy and executors once, then hands each row with its index to
 * `makeOrder`, which turns day offsets into times, picks a node and an executor, and lets
 * `newOrder` fill in the rest. No step is random: the index decides the id, the node and the
 * executor, so inserting a row in the middle shifts all three for the rows after it.
 */
import dayjs from 'dayjs'
import type { Customer } from './customers'
import { instruction } from './documents'
import type { HierarchyNode } from './hierarchy'
import { makeInspection } from './inspections'
import { buildingOf, toAsset } from './oldHierarchy'
import { executorsAt, managerAmong } from './people'
import { perCustomer } from './perCustomer'
import type { User } from './users'
import { entryIdsOf, newOrder, ON_SITE, ORDER, timeText, type WorkOrder } from './workOrder'

/**
 * `from` and `to` count days, so -4 and -2 on an order not yet started make it two days overdue.
 * `log` and `photo` become the first log entry; the other fields of `more` go into the order
 * itself and win over what `makeOrder` derives.
 */
type Row = readonly [
  type: number,
  status: number,
  /** Days from today. */
  from: number,
  to: number,
  title: string,
  content: string,
  /** Part of the name of what it is about. */
  where: string,
  more?: { readonly log?: string; readonly photo?: string } & Partial<WorkOrder>,
]

/**
 * `ROWS` reads these while the module loads, so they have to stand above it.
 */
const { notStarted, executing, closed, submitted, awaitingDispatch, sentBack } = ORDER

// prettier-ignore
const ROWS: readonly Row[] = [
  [1, notStarted, 0, 0, '干式变压器季度保养', '停电后清扫绝缘子与线圈表面，检查风机与温控器，紧固高低压侧接线端子，记录绕组温度。', '干式变压器'],
  [2, executing, 0, 0, '进线A相电流越限', '报警点位：A相电流\n实际值：1318A\n设定值：1250A\n请现场核实负荷并调整。', '框架断路器',
    { IsUrgent: true, log: '现场核实为冷水机组同时启动，已错开启动时间，电流回落至960A。', photo: 'photo-breaker.png' }],
  [6, executing, 0, 0, '低压配电室日巡检', '', '低压配电室', { InspectionContent: makeInspection(2, 1) }],
  [7, notStarted, 0, 0, '馈线回路跳闸抢修', '馈线断路器跳闸，所带设备停运，请尽快到场。', '塑壳断路器', { IsUrgent: true }],
  [4, notStarted, 0, 1, '更换馈线柜指示灯', '合闸指示灯不亮，更换同型号指示灯并试验。', '馈线柜', { IsDJD: true }],
  [3, notStarted, 0, 2, '配合外委检修停送电', '外委单位上午进场，按操作票停电、验电、挂牌，完工后送电。', '塑壳断路器'],
  [4, submitted, -1, 0, '母排测温点重新固定', '测温探头脱落，重新固定并核对上传数据。', '温度传感器',
    { log: '探头已重新绑扎，数据与红外测温一致。', photo: 'photo-panel.png' }],
  [6, submitted, -1, -1, '低压配电室日巡检', '', '低压配电室',
    { InspectionContent: makeInspection(4, 2), Summary: '设备运行正常，AA3馈线柜一处端子变色。', SignFilePath: 'signature.png' }],
  [4, sentBack, -1, 1, '电容补偿控制器报错处理', '控制器显示投切故障，检查接触器与熔断器。', '电容补偿控制器',
    { log: '已更换熔断器。', RejectReason: '请补充更换后的功率因数照片。' }],
  [1, notStarted, -4, -2, '电力仪表年度校验', '核对仪表与标准表读数，偏差超过0.5%的更换。', '电力仪表'],
  [1, closed, -3, -3, '低压柜除尘紧固', '清扫柜内积尘，按力矩紧固母排与接线端子。', '进线柜',
    { log: '全部柜体除尘完成，紧固端子46处。', photo: 'photo-panel.png' }],
  [6, closed, -2, -2, '低压配电室日巡检', '', '低压配电室',
    { InspectionContent: makeInspection(4, 3), Summary: '设备运行正常。', ChiefOperatorConductResult: '同意',
      SignFilePath: 'signature.png', ChiefOperatorSignFilePath: 'signature.png' }],
  [7, closed, -6, -6, '框架断路器拒动抢修', '合闸线圈烧毁，更换线圈并做动作试验。', '框架断路器',
    { log: '更换合闸线圈，分合试验三次正常。', UserTicketStatus: ON_SITE, photo: 'photo-breaker.png' }],
  [6, notStarted, 1, 1, '低压配电室日巡检', '', '低压配电室', { InspectionContent: makeInspection(0, 4) }],
  [5, awaitingDispatch, 2, 5, '变压器经济运行改造', '按节能方案调整两台变压器的负荷分配，改造前后各记录一周用电量。', '干式变压器'],
  [4, notStarted, 3, 3, '网关固件升级', '升级前备份配置，升级后核对全部点位在线。', '智能网关'],
]

/**
 * Orders of this `TicketType` get `DOCUMENTS`; the others start with an empty list.
 */
const PLANNED = 1
/** Older documents are known by their id alone, newer ones lie in the storage. */
const DOCUMENTS: WorkOrder['Documents'] = [
  { DocumentId: 81, DocumentName: '保养作业指导书.pdf', Size: instruction.length },
  {
    DocumentId: 82,
    DocumentName: '变压器检修要点.pdf',
    Size: instruction.length,
    OssKey: 'guide-transformer.pdf',
  },
]

/**
 * `UserName` holds the real name here, whereas `Process` in `makeOrder` records the login name.
 */
export const asExecutor = ({ id, realName }: User) => ({
  UserId: id,
  UserName: realName,
  UserRoleName: '运维人员',
})

/** The ids tell the customer, so that one of them alone finds its record. */
export const idsOf = (customerId: number) => customerId * 10_000
/**
 * Undoes `idsOf`: 30007 gives customer 3. This holds while a customer's records stay below 10,000,
 * since number 10,000 would already belong to the next customer.
 */
export const customerOfId = (id: number) => Math.floor(id / 10_000)

/**
 * Counted from midnight today at the time of the call: `at(-1, 16)` is yesterday at 16:00:00.
 */
const at = (day: number, hour: number) =>
  timeText(dayjs().startOf('day').add(day, 'day').hour(hour))

/**
 * Needs at least one executor, and a node whose name contains `where`; neither lookup has a
 * fallback.
 */
function makeOrder(
  [TicketType, Status, from, to, Title, Content, where, more = {}]: Row,
  index: number,
  customer: Customer,
  nodes: readonly HierarchyNode[],
  executors: readonly User[],
): WorkOrder {
  // The rows are shared by all customers, so each order gets its own copy of nested data such as
  // `InspectionContent`. `log` and `photo` are split off because a `WorkOrder` has no such fields.
  const { log, photo, ...fields } = structuredClone(more)
  // The first row of customer 3 becomes 30001, its first log entry 30001001.
  const id = idsOf(customer.id) + index + 1
  const places = nodes.filter(({ name }) => name.includes(where))
  // Steps of 7 spread rows with the same `where` over the matching nodes: with four matches, index
  // 5 takes 35 % 4 = 3, the last one.
  const place = places[(index * 7) % places.length]!
  // Every now and then it is a colleague's.
  const executor = (index % 6 === 5 && executors[1]) || executors[0]!
  const creator = managerAmong(executors)
  // An order that was sent back counts as begun but not as ended, so it has an actual start and no
  // actual end.
  const hasBegun = Status !== notStarted && Status !== awaitingDispatch
  const hasEnded = Status === submitted || Status === closed
  // Built even when the row has no `log`: its `Id` becomes `lastEntryId` in either case, so the
  // first number counts as taken although `Logs` may be empty.
  const firstLog = {
    Id: entryIdsOf(id) + 1,
    TicketId: id,
    Content: log ?? '',
    Pictures: photo ? [{ PictureId: photo, FileName: photo }] : [],
    CreateUser: executor.id,
    CreateUserName: executor.realName,
    UpdateTime: at(from, 11),
    LogType: 1,
  } as const
  // For offsets -1 and 0 the order was created two days ago at 16:00, is planned from yesterday
  // 9:00 to today 18:00 and, once submitted, ended today at 15:00. `fields` has to come last so
  // that a row can override these values.
  return newOrder(id, customer, creator, {
    TicketType,
    Status,
    Title,
    Content,
    CreateTime: at(from - 1, 16),
    StartTime: at(from, 9),
    EndTime: at(to, 18),
    ActualStartTime: hasBegun ? at(from, 9) : null,
    ActualEndTime: hasEnded ? at(to, 15) : null,
    Assets: [toAsset(place)],
    BuildingNames: [buildingOf(nodes, place).name],
    Executors: Status === awaitingDispatch ? [] : [asExecutor(executor)],
    Documents: TicketType === PLANNED ? DOCUMENTS : [],
    Logs: log ? [firstLog] : [],
    lastEntryId: firstLog.Id,
    Process: hasBegun ? [{ Time: at(from, 9), UserName: executor.name }] : [],
    ...(Status === sentBack && {
      RejectUser: { RealName: creator.realName, Photo: null },
      RejectTime: at(from, 17),
    }),
    ...fields,
  })
}

export const ordersOf = perCustomer((estate, customer) => {
  const nodes = estate.hierarchy(customer.id)
  const executors = executorsAt(estate.users, customer.id)
  return ROWS.map((row, index) => makeOrder(row, index, customer, nodes, executors))
})
