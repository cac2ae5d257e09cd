/** No reading begins with I, U or V. */
const LETTERS = 'ABCDEFGHJKLMNOPQRSTWXYZ'
/** A character that opens each letter's part of the pinyin order. */
const OPENERS = [...'阿八嚓搭婀发旮哈讥咔垃妈拏噢趴七呥仨他挖夕丫匝']

/** Names often hold these, and the system sorts them by another reading than names have. */
const SOUNDS_LIKE: Readonly<Record<string, string>> = { 长: '常', 晟: '盛' }
const asRead = (name: string) => name.replace(/[长晟]/g, character => SOUNDS_LIKE[character]!)

export type LetterGroup<T> = { readonly Name: string; readonly Children: readonly T[] }

/**
 * Records under the first letter of their names: Chinese names by their pinyin, digits and all
 * else under "#". The system's own Chinese order is by pinyin, so this needs no dictionary.
 */
export function groupByLetter<T extends { readonly Name?: string | null }>(
  records: readonly T[],
): readonly LetterGroup<T>[] {
  const { compare } = new Intl.Collator('zh-Hans-CN')

  function letterOf(name: string): string {
    const first = name.charAt(0)
    if (/[a-z]/i.test(first)) return first.toUpperCase()
    if (!/[\u4e00-\u9fff]/.test(first)) return '#'
    return LETTERS.charAt(OPENERS.findLastIndex(opener => compare(opener, first) <= 0)) || 'A'
  }

  const groups = new Map<string, T[]>()
  const named = records.map(record => ({ record, name: asRead(record.Name ?? '') }))
  for (const { record, name } of named.sort((one, other) => compare(one.name, other.name))) {
    const letter = letterOf(name)
    const group = groups.get(letter)
    if (group) group.push(record)
    else groups.set(letter, [record])
  }
  return [...groups]
    .map(([Name, Children]) => ({ Name, Children }))
    .sort((one, other) => (one.Name < other.Name ? -1 : 1))
}
