/** `ticketState` */
export const STATE = {
  toDo: 10,
  inProgress: 20,
  submitted: 30,
  rejected: 40,
  completed: 50,
  ignored: 60,
} as const

/** In the order of the filter's options, and of the list of their names. */
export const STATES: readonly number[] = Object.values(STATE)

/** `operationType` in a ticket's history. */
export const HISTORY = {
  created: 10,
  updated: 11,
  logAdded: 20,
  started: 30,
  submitted: 32,
  rejected: 34,
} as const
