import type { Id } from '@/app/core/common/id'
import {
  createModuleSession,
  type TicketModuleConfig,
} from '@/modules/ticket-kit/service/moduleSession'
import { inventoryPrivilege } from './inventoryPrivilege'

export const session = createModuleSession()

/** Called by the main frame before it shows a page of this module. */
export async function configCookie(config: TicketModuleConfig): Promise<void> {
  session.configure(config)
  inventoryPrivilege.setPrivilegeCodes(config.privileges)
}

/** Takes both ids as they are, also when there is none. */
export function updateInventoryCustomerId(customerId?: Id, tenantId?: Id): void {
  session.change({ customerId, tenantId })
}
