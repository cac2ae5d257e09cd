import type { FastifyInstance } from 'fastify'
import type { Estate } from './estate/estate'
import type { User } from './estate/users'

/** One feature's routes; the data that they change lie in its closure. */
export type Feature = (cloud: FastifyInstance, estate: Estate) => void

declare module 'fastify' {
  interface FastifyContextConfig {
    /** Answers before the login, too. */
    open?: boolean
    /** Downloads and uploads are plain requests without signatures. */
    unsigned?: boolean
  }
  interface FastifyRequest {
    /** Who asks; on open routes there may be nobody. */
    user: User
    sessionToken: string
    /** The text that was sent: the signatures cover it as it came. */
    sentText: string
  }
}

/** Thrown by a route, it becomes an answer with this status. */
export const refuse = (statusCode: number, message: string) =>
  Object.assign(new Error(message), { statusCode })

/** The number of a customer that the user works for; any other is refused. */
export function ownCustomer(user: User, customerId: number | string): number {
  if (user.customers.includes(Number(customerId))) return Number(customerId)
  throw refuse(403, 'This customer is not yours.')
}
