/*
 * Lists the sample work as compact rows and turns them into plans, which tickets.ts then places
 * and dates. Today and yesterday have fixed lists; routineOf picks the recurring rows for other
 * days by their distance from today. A row recurs when distance plus first is divisible by its
 * interval: two days away, the row with interval 3 and first 1 fits, as 2 + 1 is 3, while the one
 * with 5 and 2 does not. Rows in the past become completed, and later ones lose their log and
 * finished items.
 */
import { STATE, TYPE } from './ticketCodes'

/**
 * What a plan may leave out. A photo shows up only together with a log, since makeTicket stores it
 * inside the log entry.
 */
type More = {
  readonly log?: string
  readonly photo?: string
  /** Why it was sent back. */
  readonly reason?: string
  /** How many main items of the job are done. */
  readonly filled?: number
  /** In hours. */
  readonly duration?: number
  readonly hasAttachments?: boolean
  /** It is somebody else's. */
  readonly isOthers?: boolean
  /** Days until it ends. */
  readonly days?: number
}

/** What there is to do, before it is known where and by whom. */
export type TicketPlan = More & {
  readonly ticketType: number
  readonly ticketState: (typeof STATE)[keyof typeof STATE]
  /**
   * Hours and minutes as 'HH:mm'; makeTicket adds the date and the seconds.
   */
  readonly from: string
  readonly to: string
  readonly title: string
  readonly content: string
}

/**
 * The order of the places is the order in which toPlan takes them apart, so both must change
 * together.
 */
type Row = readonly [
  ticketType: TicketPlan['ticketType'],
  ticketState: TicketPlan['ticketState'],
  from: string,
  to: string,
  title: string,
  content: string,
  /** Part of the name of what it is about. */
  where: string,
  more?: More,
]
/**
 * `where` is matched as a part of node names, and a customer needs at least one node that contains
 * it, or placing the ticket throws.
 */
type PlacedPlan = TicketPlan & { readonly where: string }

const toPlan = (row: Row): PlacedPlan => {
  const [ticketType, ticketState, from, to, title, content, where, more] = row
  // Spreading a missing `more` adds nothing, so optional fields are absent rather than undefined.
  return { ticketType, ticketState, from, to, title, content, where, ...more }
}

const { toDo, inProgress, submitted, rejected, completed, ignored } = STATE
const { alarm, onsite, inspection, diagnosis, behavior, maintenance } = TYPE

// prettier-ignore
const TODAY_ROWS: readonly Row[] = [
  [alarm, toDo, '08:00', '12:00', '进线A相电流越限', '级别：高级\n点位：A相电流\n实际值：1318A\n设定值：1250A\n请现场核实负荷并调整。', '框架断路器'],
  [inspection, toDo, '08:30', '11:00', '低压配电室日巡检', '', '低压配电室'],
  [onsite, toDo, '09:00', '17:30', '更换馈线柜指示灯', '合闸指示灯不亮，更换同型号指示灯并试验。', '馈线柜', { duration: 2 }],
  [diagnosis, toDo, '09:00', '18:00', '变压器长期轻载运行', '近30天平均负载率18%，请核实能否并列运行后停用一台。', '干式变压器'],
  [maintenance, toDo, '13:00', '17:00', '干式变压器年度保养', '', '干式变压器', { days: 1 }],
  [behavior, toDo, '09:00', '18:00', '夜间照明未关闭', '22:00后照明总箱用电高于基线40%，请检查定时控制。', '塑壳断路器', { isOthers: true }],
  [alarm, inProgress, '07:30', '10:00', '变压器B相温度偏高', '级别：中级\n点位：B相绕组温度\n实际值：118℃\n设定值：110℃', '干式变压器',
    { log: '冷却风机未启动，已手动投入，温度回落至96℃。风机接触器待更换。', photo: 'photo-transformer.png' }],
  [inspection, inProgress, '08:00', '12:00', '低压配电室日巡检', '', '低压配电室', { filled: 2 }],
  [onsite, inProgress, '08:00', '18:00', '空压机频繁跳闸排查', '今晨已跳闸三次。检查整定值、电缆绝缘和电机电流，必要时更换断路器。', '塑壳断路器',
    { duration: 8, hasAttachments: true, log: '绝缘电阻正常，电机启动电流偏大，联系厂家核实轴承。', photo: 'photo-breaker.png' }],
  [maintenance, inProgress, '08:00', '17:00', '干式变压器年度保养', '', '干式变压器', { filled: 1 }],
  [onsite, inProgress, '09:00', '18:00', '母排测温探头重新固定', '探头脱落，重新绑扎并核对上传数据。', '温度传感器', { isOthers: true }],
  [onsite, submitted, '08:00', '10:00', '电容补偿控制器报错处理', '控制器显示投切故障，检查接触器与熔断器。', '电容补偿控制器',
    { log: '已更换熔断器，功率因数恢复至0.97。', photo: 'photo-panel.png' }],
  [inspection, submitted, '07:00', '09:00', '低压配电室日巡检', '', '低压配电室', { filled: 4 }],
  [alarm, rejected, '08:00', '18:00', '智能网关离线', '网关已离线2小时，请检查供电与网络。', '智能网关',
    { log: '网关已恢复在线。', reason: '请补充离线原因和现场照片。' }],
  [inspection, rejected, '07:00', '18:00', '低压配电室日巡检', '', '低压配电室', { filled: 3, reason: '馈线柜未检查，请补全。' }],
  [diagnosis, completed, '08:00', '09:30', '功率因数低于0.9', '电容补偿柜第三组未投入，请检查。', '电容补偿控制器', { log: '第三组接触器线圈烧毁，已更换。' }],
  [behavior, ignored, '08:00', '18:00', '周末空调未停机', '上周六空调主机全天运行，请核实是否加班。', '塑壳断路器'],
]

// prettier-ignore
const YESTERDAY_ROWS: readonly Row[] = [
  [onsite, inProgress, '09:00', '18:00', '更换电力仪表', '仪表通信中断，更换后核对变比与地址。', '电力仪表', { log: '新表已到货，等待停电窗口。' }],
  [alarm, toDo, '20:00', '23:00', '微机保护装置告警', '装置自检告警，请读取事件记录并复位。', '微机保护装置'],
  [inspection, completed, '08:00', '10:00', '高压配电室周巡检', '', '高压配电室', { filled: 4 }],
  [onsite, completed, '14:00', '17:00', '配合外委检修停送电', '按操作票停电、验电、挂牌，完工后送电。', '塑壳断路器', { log: '16:20恢复送电，设备运行正常。', photo: 'photo-panel.png' }],
]

/** What comes up every few days: [days between, the first one, the ticket]. */
// prettier-ignore
const ROUTINE_ROWS: readonly (readonly [every: number, first: number, row: Row])[] = [
  [1, 0, [inspection, toDo, '08:00', '11:00', '低压配电室日巡检', '', '低压配电室', { filled: 4 }]],
  [3, 1, [onsite, toDo, '09:00', '17:00', '低压柜除尘紧固', '清扫柜内积尘，按力矩紧固母排与接线端子。', '馈线柜', { log: '除尘完成，紧固端子46处。', photo: 'photo-panel.png' }]],
  [5, 2, [maintenance, toDo, '13:00', '17:00', '干式变压器年度保养', '', '干式变压器', { filled: 4 }]],
  [4, 3, [diagnosis, toDo, '09:00', '18:00', '三相电流不平衡', '不平衡度超过15%，请检查单相负荷分配。', '馈线柜', { log: '两路照明改接至B相。' }]],
]

/**
 * A plan's position counts as well as its content: tickets.ts uses it to choose the place, the
 * colleague and whether a second person joins, which happens at the fourth, eighth, twelfth row
 * and so on. A row inserted in the middle shifts these choices for the rows after it. The same
 * plan objects serve many tickets, so nothing may change them.
 */
export const TODAY = TODAY_ROWS.map(toPlan)
/**
 * These come before the routine of that day, whose positions therefore start at 4. The two that
 * are still to do or in progress ended before today, so ticketRow shows them as expired.
 */
export const YESTERDAY = YESTERDAY_ROWS.map(toPlan)

/** What comes up regularly on a day: done in the past, to do in the future. */
export const routineOf = (day: number): PlacedPlan[] =>
  ROUTINE_ROWS.filter(([every, first]) => (Math.abs(day) + first) % every === 0).map(([, , row]) =>
    day < 0
      ? { ...toPlan(row), ticketState: STATE.completed }
      : { ...toPlan(row), filled: 0, log: undefined },
  )
