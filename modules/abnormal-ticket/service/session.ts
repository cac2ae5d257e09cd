import type { Id } from '@/app/core/common/id'
import { createModuleSession, type TicketModuleConfig } from '@/modules/ticket-kit/service/moduleSession'
import { abnormalPrivilege } from './abnormalPrivilege'

export const session = createModuleSession()

/** Called by the main frame before it shows a page of this module. */
export async function configCookie(config: TicketModuleConfig): Promise<void> {
  session.configure(config)
  abnormalPrivilege.setPrivilegeCodes(config.privileges)
}

/** An empty id changes nothing. */
export function updateAbnormalCustomerId(customerId?: Id | null, tenantId?: Id | null): void {
  const held = session.current()
  session.change({
    customerId: customerId || held.customerId,
    tenantId: tenantId || held.tenantId,
  })
}
