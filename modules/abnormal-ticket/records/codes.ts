/** `ticketState` */
export const STATE = {
  toDo: 10,
  inProgress: 20,
  submitted: 30,
  rejected: 40,
  completed: 50,
  ignored: 60,
} as const

/** `ticketType` */
export const TYPE = {
  diagnosis: 9,
  behaviour: 10,
  alarm: 2,
  onSite: 4,
  inspection: 6,
  maintenance: 15,
} as const

/** In the order of the filter's options, and of the lists of their names. */
export const STATES: readonly number[] = Object.values(STATE)
export const TYPES: readonly number[] = Object.values(TYPE)

/** What the lists ask the service for. */
export const LISTED_TYPES = [4, 9, 10, 2, 6, 15]

/** Its task is a job to fill in, item by item; only with a connection. */
export const isJobTicket = ({ ticketType }: { readonly ticketType?: number }): boolean =>
  ticketType === TYPE.inspection || ticketType === TYPE.maintenance

/** `operationType` in a ticket's history. */
export const HISTORY = {
  created: 10,
  updated: 11,
  logAdded: 20,
  started: 30,
  submitted: 32,
  rejected: 34,
} as const

/** `operationType` of work that was done without a connection, as the service takes it. */
export const SYNC_OPERATION = { start: 1, submit: 2, approve: 4, log: 5, ignore: 6 } as const
