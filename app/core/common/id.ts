/** The service writes its ids as numbers in some answers, and as texts in others. */
export type Id = number | string

/** An id that is missing is nobody's. */
export const sameId = (one: Id | null | undefined, other: Id | null | undefined): boolean =>
  one !== undefined && one !== null && String(one) === String(other)
