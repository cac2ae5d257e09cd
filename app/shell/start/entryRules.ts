import { recordsIn, recordsOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { CustomerRow, Tenant } from '@/app/core/session/userRecord'
import { localStr, type TextKey } from '@/app/core/texts/localization'

export type Shown = 'launch' | 'login' | 'selection' | 'main'

/** What the entry shows; null means that nobody knows yet whether someone is logged in. */
export function whatToShow(hasLogin: boolean | null, customerId: Id | null): Shown {
  if (hasLogin === null) return 'launch'
  if (!hasLogin) return 'login'
  return customerId ? 'main' : 'selection'
}

type FailureAnswer =
  | { readonly kind: 'logout' }
  | {
      readonly kind: 'alert'
      readonly text: string
      readonly then: 'reload' | 'logout' | 'nothing'
    }

const EXPIRED: Readonly<Record<string, TextKey>> = {
  '403': 'lang_permission_expired',
  '008': 'lang_account_deleted',
}

/** What follows a failure that reached the error slot. */
export function answerFailure(error: string, hasUser: boolean): FailureAnswer {
  const expired = EXPIRED[error]
  if (expired)
    return hasUser ? { kind: 'alert', text: localStr(expired), then: 'reload' } : { kind: 'logout' }
  if (error === '401')
    return { kind: 'alert', text: localStr('lang_cookie_invalid'), then: 'logout' }
  const text = error === '503' ? localStr('lang_server_error') : error
  return { kind: 'alert', text, then: 'nothing' }
}

/** A user with exactly one customer has nothing to choose. */
export function onlyCustomer(tenants: readonly Tenant[] | undefined): CustomerRow | null {
  const [tenant, ...otherTenants] = recordsOf<Tenant>(tenants)
  const [customer, ...otherCustomers] = recordsIn(tenant, 'customers')
  if (!customer || otherTenants.length > 0 || otherCustomers.length > 0) return null
  return { ...customer, tenantId: customer.tenantId ?? tenant!.id }
}
