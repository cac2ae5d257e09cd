import { useEffect, useMemo, useRef, useState } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { toast } from '@/app/ui/dialogs/toast'
import { say } from './samples'

const PAGE = 20
const ANSWER_MS = 800

export const rows = Array.from({ length: 10_000 }, (_, index) =>
  say(`Panel ${index + 1}`, `${index + 1} 号配电柜`),
)

/** Rows that come page by page, as from a service; one that fails answers the first page only. */
export function usePages(lastPage: number, isFailing = false) {
  const [page, setPage] = useState(1)
  const [isLoading, setLoading] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const load = (asked: number) => {
    setLoading(true)
    timer.current = setTimeout(() => {
      setLoading(false)
      if (isFailing) toast.showError(localStr('app_load_failed'), undefined, 1)
      else setPage(asked)
    }, ANSWER_MS)
  }
  const loaded = useMemo(
    () => rows.slice(0, page < lastPage ? page * PAGE : lastPage * PAGE - 5),
    [page, lastPage],
  )
  return { loaded, page, isLoading, load }
}
