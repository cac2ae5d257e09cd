import { useKeptDraft } from '@/app/core/session/useKeptDraft'

/** Texts and codes; null where nothing is entered, since the phone keeps no undefined. */
type Values = Readonly<Record<string, string | number | null>>

/** What is entered in an editor, over the values that it began with. The phone keeps it until it is saved. */
export function useEdits<V extends Values>(name: string, start: V) {
  const { draft, keep, forget } = useKeptDraft<Partial<V>>(name)
  const values: V = { ...start, ...draft }
  return {
    values,
    change: (news: Partial<V>) => keep({ ...draft, ...news }),
    isUnsaved: Object.keys(start).some(field => values[field] !== start[field]),
    forget,
  }
}
