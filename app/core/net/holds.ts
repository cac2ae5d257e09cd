import { isRecord } from '@/app/core/common/json'

export type Kinds = {
  /** Fields with measured values: "25.0" is 25. */
  readonly numbers?: readonly string[]
  /** Fields that the service or the phone writes itself. */
  readonly without?: readonly string[]
  /** The one field by which pictures are compared: their other fields differ between phones. */
  readonly pictureKey?: string
}

const NOTHING = ''

/** An empty text or list comes back as null, and a text without the blanks at its ends. */
const plain = (value: unknown): string =>
  value === null || value === undefined ? NOTHING : String(value).trim()

function isSameValue(held: unknown, sent: unknown, isNumber: boolean): boolean {
  const [one, other] = [plain(held), plain(sent)]
  if (one === other) return true
  // As texts, "007" and "7" differ. An empty field is not 0.
  const areNumbers = isNumber || typeof held === 'number' || typeof sent === 'number'
  return areNumbers && one !== NOTHING && other !== NOTHING && Number(one) === Number(other)
}

/** Whether the service holds all that was sent; it may hold more. For a write without an answer. */
export function holds(held: unknown, sent: unknown, kinds: Kinds = {}, isNumber = false): boolean {
  if (Array.isArray(sent)) {
    const list = Array.isArray(held) ? held : []
    return (
      list.length === sent.length &&
      sent.every((one, index) => holds(list[index], one, kinds, isNumber))
    )
  }
  if (!isRecord(sent)) return isSameValue(held, sent, isNumber)
  const { numbers = [], without = [], pictureKey = '' } = kinds
  const names = pictureKey in sent ? [pictureKey] : Object.keys(sent)
  return (
    isRecord(held) &&
    names.every(
      name =>
        without.includes(name) || holds(held[name], sent[name], kinds, numbers.includes(name)),
    )
  )
}
