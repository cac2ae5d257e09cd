import { holds, type Kinds } from './holds'

type Edits<T> = Readonly<Record<string, T>>

/** Answers the same object if others have filled in none of these fields. */
function dueFields<T extends object>(edit: T, before: T, now: unknown, kinds: Kinds): T {
  const fields = Object.entries(edit)
  const isReading = ([name]: [string, unknown]) => kinds.numbers?.includes(name)
  const isDue = ([name, value]: [string, unknown]) =>
    [before[name as keyof T], value].some(known => holds(now, { [name]: known }, kinds))
  // Under the words of somebody else, the photos of a remark would show something else.
  const isRemarkDue = fields.every(field => isReading(field) || isDue(field))
  const due = fields.filter(field => (isReading(field) ? isDue(field) : isRemarkDue))
  return due.length === fields.length ? edit : (Object.fromEntries(due) as T)
}

/**
 * What a user has entered, by place, without the fields that others have filled in since. `seen` is what
 * the user saw there, `recordAt` answers what is there now. The same object if all of it still counts.
 */
export function stillDue<T extends object>(
  edits: Edits<T>,
  seen: Edits<T>,
  recordAt: (place: string) => unknown,
  kinds: Kinds,
): Edits<T> {
  const due = Object.entries(edits).map(([place, edit]) => {
    const before = seen[place]
    return [place, before ? dueFields(edit, before, recordAt(place), kinds) : edit] as const
  })
  if (due.every(([place, edit]) => edit === edits[place])) return edits
  return Object.fromEntries(due.filter(([, edit]) => Object.keys(edit).length > 0))
}
