/*
 * Builds the job sheet that inspection and maintenance tickets carry, from one of two fixed forms,
 * a seed and a count of finished main items. makeJob walks the form in order, makeSubItem turns
 * each row into a sub-item, and readValue works out a figure for rows that have room for bounds.
 * One random number is drawn for each row of a finished main item, whether the row uses it or not,
 * so adding or moving a row can change the figures that come after it.
 */
import { seededRandom } from '../random'

type JobPicture = {
  readonly pictureId: string
  readonly fileName: string
  readonly uploadUser: string
  readonly uploadTime: string
}

/** Kind 1 is judged, kind 2 read from a meter; any other is for the office alone. */
type JobSubItem = {
  readonly name: string
  readonly content: string | null
  /** The service uses either name. */
  readonly valueType?: number
  readonly typeValue?: number
  readonly tagId: string | null
  readonly result: string | null
  readonly unit: string | null
  readonly minValue: number | null
  readonly maxValue: number | null
  readonly comment: string | null
  readonly pictures: readonly JobPicture[] | null
  readonly exception: boolean
}
type JobMainItem = {
  readonly id: number
  readonly name: string
  readonly exception: boolean | null
  readonly subItems: readonly JobSubItem[]
}
export type JobFlow = {
  readonly id: number
  readonly name: string
  readonly mainItems: readonly JobMainItem[]
}

type Judgement = readonly [name: string, content: string]
type Reading = readonly [
  name: string,
  unit: string | null,
  least: number | null,
  most: number | null,
]
/** Filled by the office. */
type Reference = readonly [name: string]
/**
 * The three are told apart by length alone, so a reading has to write out four places, with null
 * for a missing unit or bound.
 */
type Row = Judgement | Reading | Reference
type Form = {
  readonly id: number
  readonly name: string
  /**
   * The field in which makeSubItem stores the kind; a sub-item gets this one and not the other.
   */
  readonly kindField: 'valueType' | 'typeValue'
  readonly items: readonly (readonly [name: string, rows: readonly Row[]])[]
}

// prettier-ignore
export const INSPECTION_FORM: Form = { id: 71, name: '低压配电室日巡检', kindField: 'valueType', items: [
  ['配电室环境', [
    ['门窗与封堵', '门窗完好，电缆孔洞已封堵'], ['照明', '正常照明与应急照明可用'],
    ['室内温度', '℃', 5, 35], ['相对湿度', '%', null, 75],
  ]],
  ['变压器', [
    ['声音与气味', '无异响、无焦糊味'], ['A相绕组温度', '℃', 20, 110], ['B相绕组温度', '℃', 20, 110],
    ['C相绕组温度', '℃', 20, 110], ['冷却风机', '按温控器设定启停'],
  ]],
  ['低压进线柜', [
    ['指示灯', '分合闸指示与开关位置一致'], ['AB线电压', 'V', 380, 410], ['A相电流', 'A', 0, 1250],
    ['功率因数', null, 0.9, 1],
  ]],
  ['馈线柜', [
    ['接线端子', '无变色、无松动'], ['柜内清洁', '无积尘、无杂物'], ['有功电度', 'kWh', null, null],
  ]],
] }

// prettier-ignore
export const MAINTENANCE_FORM: Form = { id: 72, name: '干式变压器年度保养', kindField: 'typeValue', items: [
  ['停电与安全', [['工作票编号'], ['停电、验电、挂接地线', '按操作票逐项执行'], ['悬挂标示牌', '“禁止合闸，有人工作”']]],
  ['清扫与紧固', [
    ['清扫线圈与绝缘子', '用干燥压缩空气，由上至下'], ['高压侧端子力矩', 'N·m', 40, 50], ['低压侧端子力矩', 'N·m', 70, 85],
  ]],
  ['测量', [['绝缘电阻（高压对地）', 'MΩ', 300, null], ['直流电阻不平衡率', '%', null, 2]]],
  ['送电后检查', [['声音与温升', '带负荷30分钟后无异常']]],
] }

/** A few readings lie outside their bounds. */
function readValue([, , least, most]: Reading, share: number): string {
  const from = least ?? 0
  // With no upper bound a range is made up: a least of 300 gives 300 to 700, and no bounds at all
  // give 0 to 100.
  const to = most ?? from * 2 + 100
  // Shares up to 0.97 land between 30% and about 69% of the range. Above that the value passes the
  // top by a tenth of the range: 5 to 35 gives 38.
  const value = from + (to - from) * (share > 0.97 ? 1.1 : 0.3 + share * 0.4)
  // Narrow ranges keep two decimals, or a value between 0.9 and 1 would round to 1.
  return to - from > 10 ? String(Math.round(value)) : value.toFixed(2)
}

function makeSubItem(row: Row, kindField: Form['kindField'], share: number | null): JobSubItem {
  const open = {
    name: row[0],
    content: null,
    unit: null,
    minValue: null,
    maxValue: null,
    tagId: null,
    result: null,
    comment: null,
    pictures: null,
    exception: false,
  }
  switch (row.length) {
    // The result is set even when the main item is not done, since the share plays no part here.
    case 1:
      return { ...open, [kindField]: 3, result: 'GZ-0718' }
    case 2:
      return { ...open, [kindField]: 1, content: row[1], result: share === null ? null : 'true' }
    default: {
      const [, unit, minValue, maxValue] = row
      const result = share === null ? null : readValue(row, share)
      return { ...open, [kindField]: 2, unit, minValue, maxValue, tagId: `tag-${row[0]}`, result }
    }
  }
}

/** The job of a ticket with its first `filled` main items done; one of them was found wanting. */
export function makeJob(form: Form, filled: number, seed: number, picture: JobPicture): JobFlow {
  const random = seededRandom(seed)
  const mainItems = form.items.map(([name, rows], index): JobMainItem => {
    // Null stands for "not done yet" and leaves judgements and readings without a result.
    const shareOf = () => (index < filled ? random.next() : null)
    const subItems = rows.map(row => makeSubItem(row, form.kindField, shareOf()))
    return { id: form.id * 100 + index + 1, name, exception: null, subItems }
  })
  // Marks the first sub-item of the last finished main item: with `filled` at 3, that of the
  // third. A count above the number of main items would throw here. The sub-items were newly built
  // above, so the form itself stays unchanged.
  if (filled > 1) {
    Object.assign(mainItems[filled - 1]!.subItems[0]!, {
      result: 'false',
      exception: true,
      comment: '发现积尘与轻微锈蚀，已清理，建议下次停电时复查。',
      pictures: [picture],
    })
  }
  return { id: form.id, name: form.name, mainItems }
}
