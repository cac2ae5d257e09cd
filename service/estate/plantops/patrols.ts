/*
 * Describes one patrol as three groups of things to look at or read, and supplies live values for
 * two of the pump's meters. The rows hold what differs between items, and makeItems adds the ids
 * and an empty result. The ids are the same for every customer, but perCustomer runs the factory
 * separately for each, so results are not shared between them.
 */
import { perCustomer } from '../perCustomer'

export type PatrolItem = {
  readonly id: number
  readonly name: string
  readonly taskId: number
  readonly taskProjectId: number
  readonly content?: string
  /** 1 a text, 2 a number, 3 one of two, 4 one of many. */
  readonly contentType: 1 | 2 | 3 | 4
  /**
   * The choices, separated by commas, for the two content types that offer a selection.
   */
  readonly contentValue?: string
  readonly executorType: 1 | 2
  inspectResult: string | null
  readonly minValue?: number
  readonly maxValue?: number
  readonly unit?: string
  readonly tagAbbreviation?: string
  readonly tagId?: number
  readonly tagName?: string
}
export type PatrolGroup = {
  readonly id: number
  readonly name: string
  readonly type: string
  readonly sceneId: number
  readonly deviceId: number | null
  readonly projectItems: readonly PatrolItem[]
}

/** One round through a chemical room: what is looked at there, and a pump with its meters. */
export const PATROL = {
  taskId: 6101,
  sceneId: 31,
  code: 'HXJ-01',
  deviceId: 7201,
  deviceCode: 'P-101',
}

type Row = Omit<PatrolItem, 'id' | 'taskId' | 'taskProjectId' | 'inspectResult' | 'executorType'>

const LEVELS = '无异味,轻微,明显,强烈,刺激性,氨味,酸味,其他'
const TO_SEE: readonly Row[] = [
  { name: '地面', content: '有无积液、腐蚀', contentType: 1 },
  { name: '环境温度', content: '室内温度计读数（℃）', contentType: 2 },
  { name: '洗眼器', content: '出水正常', contentType: 3, contentValue: '正常,异常' },
  { name: '气味', content: '进门后3分钟内判断', contentType: 4, contentValue: LEVELS },
]
const PUMP: readonly Row[] = [
  { name: '机械密封', content: '有无渗漏', contentType: 3, contentValue: '无渗漏,有渗漏' },
  { name: '运行声音', content: '有无异响、异常振动', contentType: 1 },
]
const METERS: readonly Row[] = [
  {
    name: '出口压力',
    contentType: 2,
    minValue: 0.2,
    maxValue: 0.6,
    unit: 'MPa',
    tagAbbreviation: 'P_OUT',
    tagId: 901,
    tagName: '出口压力变送器',
  },
  {
    name: '电机电流',
    contentType: 2,
    minValue: 0,
    maxValue: 32,
    unit: 'A',
    tagAbbreviation: 'I_A',
    tagId: 902,
    tagName: 'A相电流',
  },
  { name: '累计流量', contentType: 2, unit: 'm³' },
]

/**
 * Ids are the group's id with one digit added: the items of group 41 are 410 to 413. More than ten
 * rows would run into the ids of the next group.
 */
const makeItems = (groupId: number, rows: readonly Row[]): PatrolItem[] =>
  rows.map((row, index) => ({
    ...row,
    id: groupId * 10 + index,
    taskId: PATROL.taskId,
    taskProjectId: groupId,
    executorType: 1,
    inspectResult: null,
  }))

const { sceneId, deviceId } = PATROL

/**
 * The items are made inside the factory and not once beside it, because inspectResult is written
 * to them and would otherwise show up for all customers.
 */
export const patrolOf = perCustomer<PatrolGroup>(() => [
  {
    id: 41,
    name: '化学间环境',
    type: '巡检类',
    sceneId,
    deviceId: null,
    projectItems: makeItems(41, TO_SEE),
  },
  {
    id: 42,
    name: '加药泵外观',
    type: '巡检类',
    sceneId,
    deviceId,
    projectItems: makeItems(42, PUMP),
  },
  {
    id: 43,
    name: '加药泵抄表',
    type: '抄表类',
    sceneId,
    deviceId,
    projectItems: makeItems(43, METERS),
  },
])

/** Live values of the pump, which move a little with time. */
export function readingOf(tagId: number, now: number): number | undefined {
  // With now in milliseconds, one full swing takes about 6.3 minutes.
  const swing = Math.sin(now / 60_000)
  // The tag ids match those in METERS, and the values stay within the limits there: 0.39 to 0.45
  // for the pressure and 17.3 to 19.7 for the current. Other tags have no reading.
  if (tagId === 901) return Number((0.42 + swing * 0.03).toFixed(2))
  return tagId === 902 ? Number((18.5 + swing * 1.2).toFixed(1)) : undefined
}
