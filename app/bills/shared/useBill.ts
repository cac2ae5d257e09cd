import { useCallback, useEffect, useId, useMemo, useRef } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useAnswer } from '@/app/core/common/useAnswer'
import { useBusy } from '@/app/core/common/useBusy'
import { selectError, type ErrorState } from '@/app/core/session/errorSlice'
import { useFreshness } from '@/app/core/session/useFreshness'
import { useScene } from '@/app/ui/scene/scene'
import {
  changeBill,
  loadNow,
  type BillChange,
  type BillKind,
  type Outcome,
} from '../data/changeBill'
import { createBill, type Creation } from '../data/createBill'
import { billIn } from '../data/heldBills'
import { sayFailed, sayOutdated, sayUndue } from './warnings'

/** Somebody else may have worked on the bill while this screen lay below another. */
function useReturn(reload: () => unknown): void {
  const { navigation } = useScene()
  useEffect(() => {
    let wasLeft = false
    const ends = [
      navigation.addListener?.('blur', () => {
        wasLeft = true
      }),
      navigation.addListener?.('focus', () => {
        if (wasLeft) void reload()
        wasLeft = false
      }),
    ]
    return () => ends.forEach(end => end?.())
  }, [navigation, reload])
}

/**
 * The bill that a page is about, as the service holds it, and the way to change it. Without `billId`
 * the page holds a new bill, which is there for the others once it is created.
 */
export function useBill<B extends { readonly id?: Id }>(kind: BillKind<B>, billId?: Id) {
  const dispatch = useAppDispatch()
  const store = useStore<{ readonly error: ErrorState }>()
  const { showSpinner, hideHud } = useScene()
  const { run, running } = useBusy<'write'>()
  const draft = useId()
  const tried = useRef(new Set<string>())

  const bills = useSelector(kind.held)
  const id = billId ?? bills[draft]?.id
  const ask = useMemo(() => {
    if (id === undefined) return null
    return async () => {
      if (!(await dispatch(kind.load(id)))) throw new Error('The bill was not loaded.')
      return true
    }
  }, [dispatch, kind, id])
  const { data: hasCome, status, reload } = useAnswer(ask)
  useReturn(reload)
  useFreshness(reload)
  // What was held before this page opened may be old, save for what the page itself has created.
  const bill = hasCome || billId === undefined ? billIn(bills, id) : undefined

  const behindSpinner = useCallback(
    async (work: () => Promise<Outcome>): Promise<Outcome> => {
      let outcome = 'failed' as Outcome
      await run('write', async () => {
        showSpinner()
        outcome = await work().finally(hideHud)
        // A bare status brings no alert.
        if (outcome === 'failed' && !selectError(store.getState())) sayFailed()
      })
      if (outcome === 'outdated') sayOutdated()
      if (outcome === 'undue') sayUndue()
      return outcome
    },
    [run, showSpinner, hideHud, store],
  )
  /**
   * Saves a change, or tells the user why not; `creation` is for the first save of a new bill. A second
   * tap does nothing.
   */
  const change = (made: BillChange<B>, creation?: Creation<B>) =>
    behindSpinner(() =>
      creation && id === undefined
        ? dispatch(createBill(kind, draft, creation, made, tried.current))
        : dispatch(changeBill(kind, id!, made, tried.current)),
    )
  /** The bill after a change, which the drawing that has begun it does not know yet. */
  const latest = () => dispatch((_, getState) => billIn(kind.held(getState()), id))

  /** The newest bill, to make another one from it; undefined if it has changed since the user read it. */
  const confirm = async (isAsRead: (now: B) => boolean): Promise<B | undefined> => {
    let now: B | undefined
    const outcome = await behindSpinner(async () => {
      now = await dispatch(loadNow(kind, id!))
      if (!now) return 'failed'
      return isAsRead(now) ? 'done' : 'outdated'
    })
    return outcome === 'done' ? now : undefined
  }

  return { bill, status, reload, change, confirm, latest, isWriting: running !== null }
}

/** What the form of a bill gets of its page. */
export type BillPage<B extends { readonly id?: Id }> = ReturnType<typeof useBill<B>>
