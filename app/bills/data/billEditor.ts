import { differences, overtaken, type Entered, type Paper } from './enteredWork'

/** How the bills of one kind are edited. `Open` is what a user can open them for. */
export type Editor<B, V, Open extends string, Mode extends string> = {
  readonly paper: Paper<B, V>
  /** What can be edited, by the bill's present state and by what the user has opened it for. */
  readonly modeOf: (bill: B, opened?: Open) => Mode
  readonly takes: (mode: Mode, place: keyof V) => boolean
  /** Fields that begin empty in this mode, such as a signature that is due again. */
  readonly beginsWith?: Partial<Record<Mode, Partial<V>>>
  /** The remark: if a colleague has written one, too, the user chooses between the two. */
  readonly asksAbout?: keyof V
}

/** What a user has entered in a bill, and what they had opened it for. */
export type Draft<V, Open> = Entered<V> & {
  readonly opened?: Open
  /** Names a new bill: the same at each try to save it. */
  readonly work?: string
  /** The opening of the form from which it was sent first: the service may have it. */
  readonly sentBy?: string
}

/** The edits that rely on something that others have changed since. */
const clashes = <B, V, Open extends string, Mode extends string>(
  { paper, asksAbout }: Editor<B, V, Open, Mode>,
  draft: Draft<V, Open>,
  now: B,
) => overtaken(paper, draft, now).filter(place => place !== asksAbout)

/** Whether all that the edits rely on still reads as the user has read it. */
export const fitsInto = <B, V, Open extends string, Mode extends string>(
  editor: Editor<B, V, Open, Mode>,
  draft: Draft<V, Open>,
  now: B,
): boolean => clashes(editor, draft, now).length === 0

/** The edits that the bill can't take any more. */
export function lostIn<B, V, Open extends string, Mode extends string>(
  editor: Editor<B, V, Open, Mode>,
  draft: Draft<V, Open>,
  now: B,
): readonly (keyof V)[] {
  const { paper, modeOf, takes } = editor
  const mode = modeOf(now, draft.opened)
  const theirs = clashes(editor, draft, now)
  return differences(paper, now, draft.edits).filter(
    place => theirs.includes(place) || !takes(mode, place),
  )
}

/** Two people have written in the place that the user is asked about. */
export function isDisputed<B, V, Open extends string, Mode extends string>(
  { paper, asksAbout, modeOf, takes }: Editor<B, V, Open, Mode>,
  draft: Draft<V, Open>,
  now: B,
): boolean {
  if (asksAbout === undefined || paper.textAt(now, asksAbout) === '') return false
  // There is nothing to choose in a bill that takes no remark any more.
  if (!takes(modeOf(now, draft.opened), asksAbout)) return false
  const isTheirs = overtaken(paper, draft, now).includes(asksAbout)
  return isTheirs && differences(paper, now, draft.edits).includes(asksAbout)
}
