import { useEffect, useRef, useState } from 'react'
import { secureStore } from '@/app/core/session/secureStore'
import { userIdOf, type UserRecord } from '@/app/core/session/userRecord'
import * as abnormalTicket from '@/modules/abnormal-ticket'
import * as inventoryTicket from '@/modules/inventory-ticket'

async function configure(user: UserRecord): Promise<void> {
  const host = secureStore.getOssBucket()
  const userId = Number(userIdOf(user))
  if (!userId || !user.CustomerId) console.warn('The user record lacks its ids.')
  const shared = {
    customerId: user.CustomerId,
    tenantId: user.tenantId,
    token: await secureStore.getToken(),
    sysId: 128,
    userId,
    tokenKey: 'Cookie',
    userName: user.username,
    privileges: user.PrivilegeCodes?.customer_display,
    hierarchyId: null,
    prod: '',
  }
  await abnormalTicket.configCookie({ ...shared, host: `${host}/bff/zt/rest/` })
  await inventoryTicket.configCookie({ ...shared, host, spId: user.SpId })
}

const report = (error: unknown) => console.warn('The ticket modules were not configured.', error)

/**
 * Gives both ticket modules the session, and the customer whenever it changes. Answers whether
 * they have it: no page may open before.
 */
export function useTicketModules(user: UserRecord | null): boolean {
  const [isReady, setReady] = useState(false)
  const configured = useRef<Promise<void>>(null)
  const customerId = user?.CustomerId
  const tenantId = user?.tenantId

  useEffect(() => {
    if (!user) return
    if (!configured.current) {
      configured.current = configure(user).catch(report)
      void configured.current.then(() => setReady(true))
      return
    }
    // A change that comes while they are being configured must not be overwritten by it.
    void configured.current.then(() => {
      abnormalTicket.updateAbnormalCustomerId(customerId, tenantId)
      inventoryTicket.updateInventoryCustomerId(customerId, tenantId)
    })
    // Other changes of the record do not concern the modules.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [customerId, tenantId])

  return isReady
}
