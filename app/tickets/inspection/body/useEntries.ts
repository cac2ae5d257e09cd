import { useCallback, useEffect, useMemo, useRef } from 'react'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { localStr } from '@/app/core/texts/localization'
import { TICKET_STATUS, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { entryAt, placeOf, type CheckEdit } from '@/app/tickets/inspection/items/itemEdits'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import {
  dueEntries,
  hasUnsaved,
  holdsEntries,
  NO_ENTRIES,
  withEntries,
  type Entries,
} from './entries'

/** An inspection while it is filled in. This phone keeps what was entered until it is saved. */
export function useEntries(loaded: ServerTicket) {
  const {
    draft: kept = NO_ENTRIES,
    isRead,
    keep,
    forget,
    giveUp,
  } = useKeptDraft<Entries>(`inspection ${loaded.Id}`)
  const { Status: status, InspectionContent: form, Summary = '' } = loaded
  const draft = useMemo(() => dueEntries(loaded, kept), [loaded, kept])
  const newest = useRef(draft)
  useEffect(() => {
    newest.current = draft
  }, [draft])

  const isOver = status === TICKET_STATUS.closed && kept !== NO_ENTRIES
  useEffect(() => {
    if (draft === kept && !isOver) return
    // A save whose answer got lost has left nothing out.
    if (draft !== kept && !holdsEntries(loaded, kept))
      modalAlert.alert('', localStr('app_job_left_out'))
    if (isOver || draft === NO_ENTRIES) forget()
    else keep(draft)
  }, [loaded, kept, draft, isOver, keep, forget])

  const change = useCallback(
    (news: Partial<Entries>) => {
      const seen = news.summary !== undefined && { seenSummary: Summary }
      newest.current = { ...newest.current, ...news, ...seen, knownStatus: status }
      keep(newest.current)
    },
    [keep, status, Summary],
  )
  return {
    entries: draft,
    order: useMemo(() => withEntries(loaded, draft), [loaded, draft]),
    isChanged: hasUnsaved(loaded, draft),
    /** An entry that is made before would take the place of what was kept. */
    isRead,
    change,
    /** `main` and `index` are the places of the main item and of the check in it. */
    changeCheck: useCallback(
      (main: number, index: number, edit: CheckEdit) => {
        const { items, seen } = newest.current
        const place = placeOf(main, index)
        change({
          items: { ...items, [place]: { ...items[place], ...edit } },
          seen: { ...seen, [place]: entryAt(form, place) },
        })
      },
      [change, form],
    ),
    forget,
    giveUp,
  }
}

export type ShownEntries = ReturnType<typeof useEntries>
