/*
 * Produces the form of an inspection round from the fixed FORM table, partly filled with made-up
 * answers. makeInspection turns each row into a sub-item, and answerTo supplies results for the
 * main items that count as answered. One finding is then written over an answer.
 */
import { seededRandom } from './random'

/** 1 is answered "in order" or not, 2 with a reading, 3 with whether something is there. */
type ValueType = 1 | 2 | 3

export type SubItem = {
  Name: string
  Content?: string
  Unit?: string
  MinValue?: number
  MaxValue?: number
  /**
   * null until answered; a reading is text, the other two types are booleans.
   */
  Result: boolean | string | null
  Comment?: string
  Pictures?: { PictureId: string; FileName?: string }[]
}
export type MainItem = {
  readonly Id: number
  Name: string
  ValueType: ValueType
  SubItems: SubItem[]
}

type Reading = readonly [name: string, unit: string, least: number, most: number]
type Question = readonly [name: string, content?: string]

// prettier-ignore
const FORM: readonly (readonly [name: string, type: ValueType, rows: readonly (Reading | Question)[]])[] = [
  ['低压开关柜', 1, [
    ['柜体外观', '无变形、无锈蚀'], ['指示灯', '分合闸指示正确'], ['接线端子', '无变色、无松动'], ['柜门', '锁具完好'],
  ]],
  ['变压器', 2, [
    ['A相绕组温度', '℃', 20, 110], ['B相绕组温度', '℃', 20, 110], ['C相绕组温度', '℃', 20, 110],
  ]],
  ['低压进线', 2, [['AB线电压', 'V', 380, 410], ['A相电流', 'A', 0, 1250], ['功率因数', 'cosφ', 0.9, 1]]],
  ['配电室环境', 3, [['异响'], ['异味'], ['渗漏水'], ['小动物痕迹']]],
]

function answerTo(item: SubItem, type: ValueType, share: number): SubItem['Result'] {
  // Type 1 becomes true and type 3 false: in order, and nothing found.
  if (type !== 2) return type === 1
  const { MinValue: least = 0, MaxValue: most = 0 } = item
  // Stays between 30 and 70 percent of the range: 20 to 110 with a share of 0.5 gives 65.
  const reading = least + (most - least) * (0.3 + share * 0.4)
  return most > 10 ? String(Math.round(reading)) : reading.toFixed(2)
}

/** The form of a round through a power room, with the first `answered` of its main items filled. */
export function makeInspection(answered: number, seed: number): [{ MainItems: MainItem[] }] {
  const random = seededRandom(seed)
  const MainItems = FORM.map(([Name, type, rows], index): MainItem => {
    const SubItems = rows.map((row): SubItem => {
      // The second place is a unit for readings and a description otherwise; questions leave the
      // last two undefined.
      const [name, text, MinValue, MaxValue] = row
      const item: SubItem = { Name: name, Result: null }
      Object.assign(item, type === 2 ? { Unit: text, MinValue, MaxValue } : { Content: text ?? '' })
      // Unanswered rows draw nothing, so a higher count with the same seed leaves earlier readings
      // as they were.
      return index < answered ? { ...item, Result: answerTo(item, type, random.next()) } : item
    })
    return { Id: index + 1, Name, ValueType: type, SubItems }
  })
  if (answered > 0) {
    // Points by position at the terminals row of the switchgear; reordering FORM would put this
    // remark on another row.
    Object.assign(MainItems[0]!.SubItems[2]!, {
      Result: false,
      Comment: 'AA3馈线柜C相端子变色，已紧固，建议停电时更换。',
      Pictures: [{ PictureId: 'photo-panel.png', FileName: 'AA3端子.png' }],
    })
  }
  return [{ MainItems }]
}
