import { useEffect, useRef } from 'react'
import type { WorkBill } from '@/app/bills/data/workBill'
import { useListFor } from '@/app/bills/shared/useListFor'
import type { Answer } from '@/app/core/common/useAnswer'
import type { Id } from '@/app/core/common/id'

/** What belongs to the bill itself, and is as old as it: it comes anew with the bill. */
export function useListOf<T>(
  bill: WorkBill,
  load: (id: Id) => Promise<T>,
  isNeeded: boolean,
): Answer<T> {
  const list = useListFor(load, isNeeded ? bill.id : undefined)
  const { reload } = list
  const loadedFor = useRef(bill)
  useEffect(() => {
    if (loadedFor.current === bill) return
    loadedFor.current = bill
    void reload()
  }, [bill, reload])
  return list
}
