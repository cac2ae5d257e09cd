import type { FastifyInstance, FastifyRequest } from 'fastify'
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

/** The customer that the request names in its headers, or else all that the user works for. */
export function customersAsked({ headers, user }: FastifyRequest): readonly number[] {
  const customerId = Number(headers.generic_field)
  return customerId ? [customerId] : user.customers
}

/** Thrown by a route, it becomes an answer with this code: the app knows it by that. */
export class Refusal extends Error {
  constructor(
    readonly code: string,
    text = '',
  ) {
    super(text)
  }
}

export const NO_RIGHT = ['8', '您没有这一项的操作权限，请联系系统管理员'] as const

/** The first generation refuses with a code alone; its successor gives the text that users read. */
export function need(holds: unknown, code: string, text?: string): asserts holds {
  if (!holds) throw new Refusal(code, text)
}
