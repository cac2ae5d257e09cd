/**
 * People sign a bill for what they have read in it, while others write in the same bill. So what a
 * user enters is kept together with how the bill read at that moment, and counts for no other.
 */
export type Entered<V> = {
  readonly edits: Partial<V>
  /** How the places read that the edits are about: as the user saw them, and as they have sent them. */
  readonly known: Readonly<Partial<Record<keyof V, readonly string[]>>>
}

/** Bills of one kind, whose values `V` go by their places. */
export type Paper<B, V> = {
  /** How a place reads. What is ticked, and how steps are numbered, is no part of it. */
  readonly textAt: (bill: B, place: keyof V) => string
  readonly withEdits: (bill: B, edits: Partial<V>) => B
  /** Places that are written as one, such as a circuit and the steps that switch it. */
  readonly together: readonly (readonly (keyof V)[])[]
  /** What each signature is for. */
  readonly signed: Readonly<Partial<Record<keyof V, readonly (keyof V)[]>>>
}

/** A value of a bill as a text; what is missing reads like what is empty. */
export const plainText = (value: unknown): string =>
  Array.isArray(value) ? value.join('、') : String(value ?? '').trim()

const placesOf = <V>(edits: Partial<V>) => Object.keys(edits) as (keyof V)[]

/** The places that an edit of this one goes by. */
const basisOf = <B, V>({ together, signed }: Paper<B, V>, place: keyof V) => [
  place,
  ...(together.find(part => part.includes(place)) ?? []),
  ...(signed[place] ?? []),
]

/** `read` is the bill that the user had before them. */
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

/** How these places read in this bill is news to the user no more. */
export function withKnown<B, V>(
  { textAt }: Paper<B, V>,
  { edits, known }: Entered<V>,
  bill: B,
  places = placesOf(edits),
): Entered<V> {
  const texts = places.map(place => [place, [...(known[place] ?? []), textAt(bill, place)]])
  return { edits, known: { ...known, ...Object.fromEntries(texts) } }
}

/** The edits that say something else than the bill. */
export function differences<B, V>(
  { textAt, withEdits }: Paper<B, V>,
  bill: B,
  edits: Partial<V>,
): readonly (keyof V)[] {
  const edited = withEdits(bill, edits)
  return placesOf(edits).filter(place => textAt(edited, place) !== textAt(bill, place))
}

/** Whether a save has arrived whose answer got lost. */
export const holdsEdits = <B, V>(paper: Paper<B, V>, bill: B, edits: Partial<V>): boolean =>
  differences(paper, bill, edits).length === 0

/** The edits that others have overtaken: something that they go by reads differently now. */
export function overtaken<B, V>(
  paper: Paper<B, V>,
  { edits, known }: Entered<V>,
  now: B,
): readonly (keyof V)[] {
  const places = placesOf(edits)
  const isTheirs = (place: keyof V) => known[place]?.includes(paper.textAt(now, place)) === false
  const basis = new Set(places.flatMap(place => basisOf(paper, place)))
  // What reads as the user wants it is no obstacle, whoever has written it.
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
