/*
 * Turns the protection record of one side into form values and back, and checks what was entered.
 * toForm makes text of the numbers and proposes a suggestion for a new record; isComplete and then
 * wrongReading judge the form; toLog makes numbers again and puts them beside the notes of the
 * earlier record. SECTIONS ties the keys to their titles and units for the editor, the card and
 * the checks alike.
 */
import { ofTile, toTile } from '@/app/tickets/service/log/logPictures'
import {
  SETTING_PICTURES,
  type LogPicture,
  type Noted,
  type ProtectionSettingLog,
  type SettingPicture,
} from '@/app/tickets/service/model/serviceRecords'

/**
 * Records hold the place in this list counted from 1, so changing the order would change what
 * stored records mean.
 */
export const CURVES = ['定时限', '反时限'] as const

/**
 * 2 gives the second text. Null, undefined and 0 all lead to the index -1, where there is nothing,
 * and so to an empty text.
 */
export const curveText = (curve: number | null | undefined): string =>
  CURVES[(curve ?? 0) - 1] ?? ''

/**
 * The fields that are text in the form and numbers in the record.
 */
type Reading = 'IOvercurrent' | 'TOvercurrent' | 'IQuickBreak' | 'TQuickBreak'
/**
 * The fields that hold a number from CURVES in the form too, or null while nothing is chosen.
 */
type Curve = 'OvercurrentCurve' | 'QuickBreakCurve'

/** The two steps of a protection: a current, a time and the curve between them. */
export const SECTIONS: readonly {
  /**
   * Put after "I" or "t" to label the current and the time.
   */
  readonly title: string
  readonly current: Reading
  readonly time: Reading
  readonly curve: Curve
  /** Of the current, at the side of the high and of the low voltage. */
  readonly units: readonly [high: string, low: string]
}[] = [
  {
    title: '过流',
    current: 'IOvercurrent',
    time: 'TOvercurrent',
    curve: 'OvercurrentCurve',
    units: ['A', 'Ir'],
  },
  {
    title: '速断',
    current: 'IQuickBreak',
    time: 'TQuickBreak',
    curve: 'QuickBreakCurve',
    units: ['A', 'In'],
  },
]

export const unitOf = ({ units }: (typeof SECTIONS)[number], isHigh: boolean): string =>
  units[isHigh ? 0 : 1]

/**
 * A place without a picture may be missing or null, and readers have to treat both alike.
 */
export type Pictures = Readonly<Partial<Record<SettingPicture, LogPicture | null>>>

/** The settings of one side while they are entered. */
export type SettingForm = Readonly<Record<Reading, string>> &
  Readonly<Record<Curve, number | null>> & {
    readonly suggestion: string
    readonly pictures: Pictures
  }

/** Those that there are, in the order of their places. */
export const inPlace = (pictures: Pictures): Pictures =>
  Object.fromEntries(
    (Object.keys(SETTING_PICTURES) as SettingPicture[]).flatMap(name => {
      // A picture from a record takes the same two steps as one that comes back from the picture
      // list, so both have the same shape in the form.
      const picture = pictures[name]
      return picture ? [[name, ofTile(toTile(picture))]] : []
    }),
  )

/**
 * Proposed for new records only; a stored suggestion is never replaced, even when it is empty.
 */
const SUGGESTIONS = {
  high: '高低压侧不具备保护选择性，并且未见到保护选择性分析报告，建议做选择性分析，根据选择性分析结果做进一步行动。',
  low: '保护选择性分析确定了保护装置的特性、设置或尺寸，提供了最适合电气系统的设备保护和选择设备操作之间的平衡。',
}

/**
 * A value of 0 becomes "0" and counts as entered; a missing one becomes an empty text, which
 * isComplete refuses.
 */
const textOf = (field: Noted<number> | null | undefined): string => String(field?.Value ?? '')

export const toForm = (log: ProtectionSettingLog | null, isHigh: boolean): SettingForm => ({
  IOvercurrent: textOf(log?.IOvercurrent),
  TOvercurrent: textOf(log?.TOvercurrent),
  OvercurrentCurve: log?.OvercurrentCurve?.Value ?? null,
  IQuickBreak: textOf(log?.IQuickBreak),
  TQuickBreak: textOf(log?.TQuickBreak),
  QuickBreakCurve: log?.QuickBreakCurve?.Value ?? null,
  suggestion: log ? (log.Suggestion?.Value ?? '') : SUGGESTIONS[isHigh ? 'high' : 'low'],
  pictures: inPlace(log?.Images?.Value ?? {}),
})

/**
 * The pictures are taken out first because they are optional. Everything else must be there, the
 * suggestion included, and spaces alone do not count.
 */
export const isComplete = ({ pictures: _, ...values }: SettingForm): boolean =>
  Object.values(values).every(value => value !== null && String(value).trim() !== '')

/**
 * Digits, and after a point at least one more: "0" and "1.5" pass, while "-1", "8.", ".5" and
 * "1,5" do not. Spaces around a number are refused as well, although isComplete lets them through.
 */
const READING = /^\d+(\.\d+)?$/

/** The name of the first reading that is no number from 0 on. */
export const wrongReading = (form: SettingForm, isHigh: boolean): string | undefined =>
  SECTIONS.flatMap(section => [
    [form[section.current], `I${section.title}(${unitOf(section, isHigh)})`] as const,
    [form[section.time], `t${section.title}(s)`] as const,
  ]).find(([text]) => !READING.test(text))?.[1]

/** What a reviewer has said about the field stays. */
const noted = <T>(field: Noted<T> | null | undefined, Value: T | null): Noted<T> => ({
  ...field,
  Value,
})

/**
 * Expects a form that has passed both checks: Number would turn a blank reading into 0 and "1,5"
 * into NaN without complaint.
 */
export function toLog(
  form: SettingForm,
  log: ProtectionSettingLog | null,
  isHigh: boolean,
): ProtectionSettingLog {
  // Every place is written, an empty one as null, so a picture that was removed is recorded as
  // gone and not just left out.
  const { LowVoltageInImage, LowVoltageOutImage, TransformerImage, CtImage } = form.pictures
  const pictures = {
    LowVoltageInImage: LowVoltageInImage ?? null,
    LowVoltageOutImage: LowVoltageOutImage ?? null,
    TransformerImage: TransformerImage ?? null,
    CtImage: CtImage ?? null,
  }
  // noted sets the new Value over the old field and keeps its other keys, such as a comment. For
  // the high-voltage side the last spread gets false and adds no key.
  return {
    IOvercurrent: noted(log?.IOvercurrent, Number(form.IOvercurrent)),
    TOvercurrent: noted(log?.TOvercurrent, Number(form.TOvercurrent)),
    OvercurrentCurve: noted(log?.OvercurrentCurve, form.OvercurrentCurve),
    IQuickBreak: noted(log?.IQuickBreak, Number(form.IQuickBreak)),
    TQuickBreak: noted(log?.TQuickBreak, Number(form.TQuickBreak)),
    QuickBreakCurve: noted(log?.QuickBreakCurve, form.QuickBreakCurve),
    Suggestion: noted(log?.Suggestion, form.suggestion),
    ...(!isHigh && { Images: noted(log?.Images, pictures) }),
  }
}
