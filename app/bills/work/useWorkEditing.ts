import { useEffect, useMemo, useRef, useState } from 'react'
import type { WorkBill } from '@/app/bills/data/workBill'
import type { BillPermissions } from '@/app/core/session/billPermissions'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useSettled } from '@/app/ui/widgets/useSettled'
import type { BillPlace } from './jobBillKeys'
import { stateOf, type OpenState } from './jobBillStates'
import { clashes, only, realEdits, valuesBefore, withEdits, type Edits } from './workEdits'

type Work = {
  readonly edits: Edits
  /** What the user saw in their places. */
  readonly before: Edits
}

const NOTHING: Work = { edits: {}, before: {} }

/** The person in charge is entered anew, and the issuer signs again. */
const BEGINS_WITH: Partial<Record<OpenState, Edits>> = {
  DUTY_CHANGING: { '8.key1': '', '8.key2': '', '8.key3': '', '8.key4': '' },
}

/** What the user does to the bill before it is saved: it lies over the record of the service. */
export function useWorkEditing(bill: WorkBill, rights: BillPermissions['job']) {
  const [opened, setOpened] = useState<OpenState>()
  const [work, setWork] = useState(NOTHING)
  const { edits, before } = work
  /** While a save is under way, its answer changes the state of the bill. */
  const isSaving = useRef(false)

  const state = stateOf(bill, rights, opened)
  const isSettled = useSettled(state)
  const isOpen = opened ? state === opened : bill.id === undefined
  const shown = useMemo(() => (isOpen ? withEdits(bill, edits) : bill), [bill, edits, isOpen])
  const hasChanges = useMemo(
    () => isOpen && Object.keys(realEdits(bill, edits)).length > 0,
    [bill, edits, isOpen],
  )

  const close = () => {
    setOpened(undefined)
    setWork(NOTHING)
  }
  const isOvertaken = opened !== undefined && !isOpen
  useEffect(() => {
    const isLost = work !== NOTHING
    if (!isOvertaken || (isLost && isSaving.current)) return
    if (isLost) modalAlert.alert('', localStr('app_bill_outdated'))
    close()
  }, [isOvertaken, work])

  const edit = (next: Edits) =>
    setWork(held => ({
      edits: { ...held.edits, ...next },
      before: { ...valuesBefore(bill, next), ...held.before },
    }))
  const staysOpen = (now: WorkBill) =>
    opened !== undefined && stateOf(now, rights, opened) === opened

  return {
    state,
    /** False for a moment after it has changed. */
    isSettled,
    shown,
    edits,
    hasChanges,
    isSaving,
    edit,
    close,
    open(wanted: OpenState) {
      setOpened(wanted)
      setWork(NOTHING)
      const first = BEGINS_WITH[wanted]
      if (first) edit(first)
    },
    /** Whether the user's changes fit into the bill as it is now. */
    fits: (now: WorkBill) => staysOpen(now) && clashes(edits, before, now).length === 0,
    /** Somebody else was faster: what they have entered shows, and the rest of the changes stays. */
    giveWay(now: WorkBill) {
      if (!staysOpen(now)) return close()
      const lost = clashes(edits, before, now)
      const isKept = (place: BillPlace) => !lost.includes(place)
      setWork({ edits: only(edits, isKept), before: only(before, isKept) })
    },
  }
}

export type WorkEditing = ReturnType<typeof useWorkEditing>
