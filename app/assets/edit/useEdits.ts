import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { editsIn, type Values } from './edits'

/**
 * What is entered in an editor, over the values that it began with. The phone keeps the fields that
 * were changed until they are saved: the others may be changed elsewhere meanwhile.
 */
export function useEdits<V extends Values>(
  name: string,
  start: V,
  together?: readonly (keyof V)[],
) {
  const { draft, keep, forget } = useKeptDraft<Partial<V>>(name)
  const values: V = { ...start, ...draft }
  const edits = editsIn(values, start, together)
  const isUnsaved = Object.keys(edits).length > 0

  function change(news: Partial<V>): void {
    const next = editsIn({ ...values, ...news }, start, together)
    if (Object.keys(next).length > 0) keep(next)
    else forget()
  }
  return { values, edits, change, isUnsaved, forget }
}
