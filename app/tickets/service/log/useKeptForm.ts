import { useKeptDraft } from '@/app/core/session/useKeptDraft'

/** A form whose entries this phone keeps until they are handed over or given up. */
export function useKeptForm<F extends object>(name: string, start: F) {
  const { draft, isRead, keep, forget } = useKeptDraft<F>(name)
  // Drafts of earlier versions lack fields that the form has got since.
  const form = { ...start, ...draft }
  return {
    form,
    isChanged: draft !== undefined,
    /** An entry that is made before would take the place of what was kept. */
    isRead,
    change(news: Partial<F>): void {
      const next = { ...form, ...news }
      if (JSON.stringify(next) === JSON.stringify(start)) forget()
      else keep(next)
    },
    forget,
  }
}
