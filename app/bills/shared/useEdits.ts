import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { fitsInto, isDisputed, lostIn, type Draft, type Editor } from '@/app/bills/data/billEditor'
import { differences, withEntry, withKnown, without } from '@/app/bills/data/enteredWork'
import { newWork } from '@/app/core/net/sureWrite'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { sayOutdated } from './warnings'

type Options = {
  /** The bill, or what a new one is made for: this phone keeps under it what was entered. */
  readonly name: string
  readonly isWriting: boolean
}

const NOTHING = { edits: {}, known: {} }

/** What the form of a bill gets of `useEdits`. */
export type Editing<B, V extends object, Open extends string, Mode extends string> = ReturnType<
  typeof useEdits<B, V, Open, Mode>
>

/**
 * What the user has changed in a bill and not saved. It lies over the record, so that the rest of the
 * bill always shows what the service holds. It outlives the app, and goes when others overtake it.
 */
export function useEdits<B, V extends object, Open extends string, Mode extends string>(
  bill: B,
  editor: Editor<B, V, Open, Mode>,
  { name, isWriting }: Options,
) {
  const { paper, modeOf, beginsWith } = editor
  const { draft, keep, forget, untilStored } = useKeptDraft<Draft<V, Open>>(name)
  const [openedHere, setOpened] = useState<Open>()
  const opened = openedHere ?? draft?.opened
  const [ownWork] = useState(newWork)
  const work = draft?.work ?? ownWork
  const sentBy = draft?.sentBy
  const mode = modeOf(bill, opened)
  const nothing = NOTHING as Draft<V, Open>
  const held = draft ?? nothing
  /** What was entered last, which the drawing that has begun a piece of work does not know yet. */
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
      // A save has arrived whose answer was lost when the app ended.
      close()
    }
  })
  useEffect(() => {
    // While a save is under way, its own answer changes the bill.
    if (!isWriting) settle()
  }, [isWriting, held, bill])

  return {
    mode,
    /** Names a new bill, whatever its words become. */
    work,
    tries: { isResumed: sentBy !== undefined && sentBy !== ownWork, untilStored },
    shown,
    /** All that a save has to bring. */
    edits: entered,
    hasChanges,
    /** Somebody else has written where the user has, and is not to be overwritten unseen. */
    isDisputed: isDisputed(editor, held, bill),
    open(wanted: Open) {
      close()
      setOpened(wanted)
    },
    close,
    /** `read` is the bill that the user had before them, where a dialog has covered it since. */
    edit: (news: Partial<V>, read = bill) =>
      put({ ...withEntry(paper, newest.current, read, news), opened, work, sentBy }),
    /**
     * What is sent now is no change by others, should its answer get lost. Answers whether a bill is one
     * that the user has read, so that what was entered fits into it.
     */
    send(): (now: B) => boolean {
      const known = withKnown(paper, newest.current, shown)
      const sent = { ...newest.current, ...known, sentBy: sentBy ?? ownWork }
      if (draft) put(sent)
      return now => fitsInto(editor, sent, now)
    },
    /** What the service holds in this place stands again. */
    drop: (place: keyof V) =>
      put({ ...newest.current, ...without(paper, newest.current, [place]) }),
    /** The user has seen what others have written in this place. */
    accept: (place: keyof V) =>
      put({ ...newest.current, ...withKnown(paper, newest.current, bill, [place]) }),
    disputes: (now: B) => isDisputed(editor, newest.current, now),
  }
}
