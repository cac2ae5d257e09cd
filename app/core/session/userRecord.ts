import { sameId, type Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'

export type CustomerRow = {
  readonly id: Id
  readonly name?: string
  /** The identity file of the logo. */
  readonly logo?: string
  readonly tenantId?: Id
}

export type Tenant = {
  readonly id: Id
  readonly name?: string
  readonly logo?: string
  readonly customers?: readonly CustomerRow[]
  /** The customers as the customer list last answered them. */
  readonly customs?: readonly CustomerRow[]
}

/** The user as the service sends it; it is kept whole. */
export type UserRecord = {
  /** Older records write it small. */
  readonly Id?: number
  readonly id?: Id
  readonly Name?: string
  readonly username?: string
  readonly displayName?: string
  readonly RealName?: string
  /** What they do, such as "巡检班长", who leads a team. */
  readonly UserTypeName?: string
  readonly SpId?: Id
  readonly CustomerId?: Id
  readonly tenantId?: Id
  /** The tenant that the user belongs to, whatever tenant is chosen. */
  readonly ownTenantId?: Id
  readonly tenants?: readonly Tenant[]
  readonly PrivilegeCodes?: { readonly customer_display?: readonly string[] }
  readonly HasAgreePrivacy?: boolean
}

/** What a login answers: the user, with the session that it opened. */
export type LoginAnswer = UserRecord & {
  readonly Token?: string
  readonly apiToken?: string
  readonly customerId?: Id
}

type Identified = { readonly Id?: Id; readonly id?: Id }
export const userIdOf = (user: Identified | null | undefined): Id | undefined =>
  user?.Id ?? user?.id

/** An answer can come without a record in it. */
export function asRecord<T extends object>(answer: T | undefined): T | null {
  return isRecord(answer) && Object.keys(answer).length > 0 ? answer : null
}

/** An answer is the list itself, or a record around it; null where it holds no list. */
export function asList<T>(answer: unknown): readonly T[] | null {
  const list = isRecord(answer) ? answer.data : answer
  return Array.isArray(list) ? list : null
}

export const withOwnTenant = <T extends UserRecord>(user: T): T => ({
  ...user,
  ownTenantId: user.tenantId,
})

/** A user's record has the rights at one customer. The user may have chosen another one since. */
export const isForFormer = (
  user: UserRecord | null,
  asked: { readonly Id: Id } | null | undefined,
): boolean => Boolean(asked && user?.CustomerId) && !sameId(asked?.Id, user?.CustomerId)

/** The user that a login names; older services write the customer's id small. */
export const userOfLogin = (answer: LoginAnswer): LoginAnswer =>
  withOwnTenant(answer.CustomerId ? answer : { ...answer, CustomerId: answer.customerId })
