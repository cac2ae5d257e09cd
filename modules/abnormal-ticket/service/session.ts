import type { Id } from '@/app/core/common/id'
import { createModuleSession } from '@/modules/ticket-kit/service/moduleSession'

export const session = createModuleSession()

/** An empty id changes nothing. */
export function updateAbnormalCustomerId(customerId?: Id | null, tenantId?: Id | null): void {
  const held = session.current()
  session.change({
    customerId: customerId || held.customerId,
    tenantId: tenantId || held.tenantId,
  })
}
