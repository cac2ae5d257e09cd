import { useKeptDraft } from '@/app/core/session/useKeptDraft'

/** Texts and codes; null where nothing is entered, since the phone keeps no undefined. */
type Values = Readonly<Record<string, string | number | null>>

/**
 * What is entered in an editor, over the values that it began with. The phone keeps the fields that
 * were changed until they are saved: the others may be changed elsewhere meanwhile.
 */
export function useEdits<V extends Values>(name: string, start: V) {
  const { draft, keep, forget } = useKeptDraft<Partial<V>>(name)
  const values: V = { ...start, ...draft }

  function change(news: Partial<V>): void {
    const edits = Object.entries({ ...draft, ...news }).filter(
      ([field, value]) => value !== start[field],
    )
    if (edits.length > 0) keep(Object.fromEntries(edits) as Partial<V>)
    else forget()
  }
  const isUnsaved = Object.keys(start).some(field => values[field] !== start[field])
  return { values, change, isUnsaved, forget }
}
