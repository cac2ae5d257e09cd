/**
 * People sign a bill for what they have read in it, while others write in the same bill. So each edit is
 * kept with the texts that it relies on, and is dropped when others have changed one of them. A "place"
 * is a field of the bill.
 */
export type Entered<V> = {
  readonly edits: Partial<V>
  /** The texts of the places that the edits rely on, as the user has read them or has sent them. */
  readonly known: Readonly<Partial<Record<keyof V, readonly string[]>>>
}

/** How bills of one kind are read and written; `V` has a value for each place. */
export type Paper<B, V> = {
  /** The text of a place, without the ticks and the numbers of its steps. */
  readonly textAt: (bill: B, place: keyof V) => string
  readonly withEdits: (bill: B, edits: Partial<V>) => B
  /** Places that are edited together, such as a circuit and the steps that switch it. */
  readonly together: readonly (readonly (keyof V)[])[]
  /** The places that each signature confirms. */
  readonly signed: Readonly<Partial<Record<keyof V, readonly (keyof V)[]>>>
}

/** A value of a bill as a text; what is missing reads like what is empty. */
export const plainText = (value: unknown): string =>
  Array.isArray(value) ? value.join('、') : String(value ?? '').trim()

const placesOf = <V>(edits: Partial<V>) => Object.keys(edits) as (keyof V)[]

/** The places that an edit of this one relies on. */
const basisOf = <B, V>({ together, signed }: Paper<B, V>, place: keyof V) => [
  place,
  ...(together.find(part => part.includes(place)) ?? []),
  ...(signed[place] ?? []),
]

/** Adds edits; `read` is the bill as the user has read it. */
export function withEntry<B, V>(
  paper: Paper<B, V>,
  { edits, known }: Entered<V>,
  read: B,
  news: Partial<V>,
): Entered<V> {
  const basis = placesOf(news).flatMap(place => basisOf(paper, place))
  const texts = basis.map(place => [place, [paper.textAt(read, place)]])
  return { edits: { ...edits, ...news }, known: { ...Object.fromEntries(texts), ...known } }
}

/** Notes that the user knows the texts of these places in this bill. */
export function withKnown<B, V>(
  { textAt }: Paper<B, V>,
  { edits, known }: Entered<V>,
  bill: B,
  places = placesOf(edits),
): Entered<V> {
  const texts = places.map(place => [place, [...(known[place] ?? []), textAt(bill, place)]])
  return { edits, known: { ...known, ...Object.fromEntries(texts) } }
}

/** The edits that would change the bill. */
export function differences<B, V>(
  { textAt, withEdits }: Paper<B, V>,
  bill: B,
  edits: Partial<V>,
): readonly (keyof V)[] {
  const edited = withEdits(bill, edits)
  return placesOf(edits).filter(place => textAt(edited, place) !== textAt(bill, place))
}

/** Whether the bill has all the edits, such as after a save whose answer got lost. */
export const holdsEdits = <B, V>(paper: Paper<B, V>, bill: B, edits: Partial<V>): boolean =>
  differences(paper, bill, edits).length === 0

/** The edits that rely on something that others have changed. */
export function overtaken<B, V>(
  paper: Paper<B, V>,
  { edits, known }: Entered<V>,
  now: B,
): readonly (keyof V)[] {
  const places = placesOf(edits)
  const isTheirs = (place: keyof V) => known[place]?.includes(paper.textAt(now, place)) === false
  const basis = new Set(places.flatMap(place => basisOf(paper, place)))
  // If a colleague has entered the same as the user, there is no conflict.
  const wanted = differences(paper, now, edits)
  const isObstacle = (place: keyof V) => !(place in edits) || wanted.includes(place)
  const theirs = [...basis].filter(place => isObstacle(place) && isTheirs(place))
  return places.filter(place => basisOf(paper, place).some(found => theirs.includes(found)))
}

export function without<B, V>(
  paper: Paper<B, V>,
  { edits, known }: Entered<V>,
  lost: readonly (keyof V)[],
): Entered<V> {
  const kept = placesOf(edits).filter(place => !lost.includes(place))
  const basis = kept.flatMap(place => basisOf(paper, place))
  const only = <T extends object>(record: T, places: readonly (keyof V)[]) =>
    Object.fromEntries(
      Object.entries(record).filter(([place]) => places.includes(place as keyof V)),
    ) as T
  return { edits: only(edits, kept), known: only(known, basis) }
}

/** Whether two states of a bill read alike in these places. */
export const readsAlike = <B, V>(
  { textAt }: Paper<B, V>,
  places: readonly (keyof V)[],
  one: B,
  other: B,
): boolean => places.every(place => textAt(one, place) === textAt(other, place))
