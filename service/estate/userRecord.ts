import { customersOf, tenantsOf } from './estate'
import type { User } from './users'

/** The user as the service describes them to themselves. */
export function userRecord(user: User) {
  const tenants = tenantsOf(user)
  const customers = customersOf(user)
  return {
    Id: user.id,
    Name: user.name,
    username: user.name,
    displayName: user.realName,
    RealName: user.realName,
    Telephone: user.phone,
    Email: user.email,
    UserTypeName: '运维人员',
    SpId: tenants[0]?.id ?? null,
    // Who has a choice makes it in the app. A customer is named to everybody, whatever they chose.
    tenantId: tenants.length === 1 ? tenants[0]!.id : null,
    CustomerId: customers[0]?.id ?? null,
    tenants,
    PrivilegeCodes: { customer_display: user.privileges },
    HasAgreePrivacy: user.hasAgreedPrivacy === true,
  }
}
