/** The service writes its ids as numbers in some answers, and as texts in others. */
export type Id = number | string
