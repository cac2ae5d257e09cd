/** `ticketType` */
export const TYPE = {
  diagnosis: 9,
  behaviour: 10,
  alarm: 2,
  onSite: 4,
  inspection: 6,
  maintenance: 15,
} as const

/** In the order of the filter's options, and of the list of their names. */
export const TYPES: readonly number[] = Object.values(TYPE)

/** What the lists ask the service for. */
export const LISTED_TYPES = [4, 9, 10, 2, 6, 15]

/** Its task is a job to fill in, item by item; only with a connection. */
export const isJobTicket = ({ ticketType }: { readonly ticketType?: number }): boolean =>
  ticketType === TYPE.inspection || ticketType === TYPE.maintenance

/** `operationType` of work that was done without a connection, as the service takes it. */
export const SYNC_OPERATION = { start: 1, submit: 2, approve: 4, log: 5, ignore: 6 } as const
