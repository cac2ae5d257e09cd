import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { fitsInto, isDisputed, lostIn, type Draft, type Editor } from '@/app/bills/data/billEditor'
import type { Before } from '@/app/bills/data/createBill'
import {
  differences,
  holdsEdits,
  withEntry,
  withKnown,
  without,
} from '@/app/bills/data/enteredWork'
import { SAVE_PATIENCE } from '@/app/core/net/inTime'
import { isFound, newWork } from '@/app/core/net/sureWrite'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { useScene } from '@/app/ui/scene/scene'
import { sayOutdated } from './warnings'

type Options<B> = {
  /** The name under which this phone keeps the draft. */
  readonly name: string
  readonly isWriting: boolean
  /** For a new bill: looks whether the service has it already. */
  readonly look?: (draft: B, isOwn: (bill: B) => boolean) => () => Promise<Before<B>>
}

const NOTHING = { edits: {}, known: {} }

/** What the form of a bill gets of `useEdits`. */
export type Editing<B, V extends object, Open extends string, Mode extends string> = ReturnType<
  typeof useEdits<B, V, Open, Mode>
>

/**
 * The unsaved edits of a bill. They are laid over the service's record, so that the rest of the bill is
 * always up to date. They outlive the app, and are dropped when others have changed what they rely on.
 */
export function useEdits<B, V extends object, Open extends string, Mode extends string>(
  bill: B,
  editor: Editor<B, V, Open, Mode>,
  { name, isWriting, look }: Options<B>,
) {
  const { showSpinner, hideHud } = useScene()
  const { paper, modeOf, beginsWith } = editor
  const { draft, keep, forget, giveUp, untilStored } = useKeptDraft<Draft<V, Open>>(name)
  const [openedHere, setOpened] = useState<Open>()
  const opened = openedHere ?? draft?.opened
  const [ownWork] = useState(newWork)
  const work = draft?.work ?? ownWork
  const sentBy = draft?.sentBy
  const isResumed = sentBy !== undefined && sentBy !== ownWork
  const mode = modeOf(bill, opened)
  const nothing = NOTHING as Draft<V, Open>
  const held = draft ?? nothing
  /** The latest draft, for a save that began in an earlier rendering. */
  const newest = useRef(held)
  const isTouched = useRef(false)
  useLayoutEffect(() => {
    newest.current = held
  })

  const { begun, entered, lost } = useMemo(() => {
    const gone = lostIn(editor, held, bill)
    const start: Partial<V> = beginsWith?.[mode] ?? {}
    return {
      begun: paper.withEdits(bill, start),
      entered: { ...start, ...without(paper, held, gone).edits },
      lost: gone,
    }
  }, [editor, paper, beginsWith, held, bill, mode])
  const shown = useMemo(() => paper.withEdits(bill, entered), [paper, bill, entered])
  const hasChanges = differences(paper, begun, entered).length > 0

  const put = (next: Draft<V, Open>) => {
    isTouched.current = true
    newest.current = next
    if (Object.keys(next.edits).length > 0) keep(next)
    else forget()
  }
  const close = () => {
    setOpened(undefined)
    if (draft) put(nothing)
  }

  const settle = useEffectEvent(() => {
    if (lost.length > 0) {
      put({ ...held, ...without(paper, held, lost) })
      sayOutdated()
    } else if (draft && !hasChanges && !isTouched.current) {
      // The bill has all the edits: an earlier run of the app has saved them, and heard no answer.
      close()
    }
  })
  useEffect(() => {
    // While a save is under way, its own answer changes the bill.
    if (!isWriting) settle()
  }, [isWriting, held, bill])

  const isMade = useEffectEvent(async (): Promise<boolean> => {
    if (!look) return false
    showSpinner()
    const find = look(shown, made => holdsEdits(paper, made, entered))
    return isFound(async () => (await find()).made, SAVE_PATIENCE).finally(hideHud)
  })
  const beginAnew = useEffectEvent(close)
  useEffect(() => {
    // What is written over the draft of a bill that an earlier run has made would replace that bill.
    if (isResumed) void isMade().then(isOver => isOver && beginAnew())
  }, [isResumed])

  return {
    mode,
    /** Names a new bill: the same at each try to save it. */
    work,
    tries: { isResumed, untilStored },
    shown,
    /** All that a save has to send. */
    edits: entered,
    /** What is unsaved at this moment, which the drawing that has begun a save does not know. */
    latest: () => newest.current.edits,
    hasChanges,
    /** The service may be taking the edits right now: to take one back is a change of its own. */
    isBeingSent: isWriting && sentBy !== undefined,
    /** The user has to choose between their remark and a colleague's. */
    isDisputed: isDisputed(editor, held, bill),
    open(wanted: Open) {
      close()
      setOpened(wanted)
    },
    close,
    giveUp,
    /** `read` is the bill as the user has read it, which may have loaded again behind a dialog. */
    edit: (news: Partial<V>, read = bill) =>
      put({ ...withEntry(paper, newest.current, read, news), opened, work, sentBy }),
    /**
     * Notes what is being sent: if its answer gets lost, it must not look like somebody else's change.
     * The answered function tells whether the edits still fit a bill.
     */
    send(): (now: B) => boolean {
      const known = withKnown(paper, newest.current, shown)
      const sent = { ...newest.current, ...known, sentBy: sentBy ?? ownWork }
      if (draft) put(sent)
      return now => fitsInto(editor, sent, now)
    },
    /** Gives up the edit of this place. */
    drop: (place: keyof V) =>
      put({ ...newest.current, ...without(paper, newest.current, [place]) }),
    /** Keeps the edit: the user has seen what others have written in this place. */
    accept: (place: keyof V) =>
      put({ ...newest.current, ...withKnown(paper, newest.current, bill, [place]) }),
    disputes: (now: B) => isDisputed(editor, newest.current, now),
  }
}
