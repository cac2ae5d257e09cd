import type { CommandBill } from '@/app/bills/data/billRecords'
import type { WorkBill } from '@/app/bills/data/workBill'
import type { CurrentCustomer } from '@/app/core/session/secureStoreCustomer'

/** The permit for work on the circuit that a command bill has switched off. */
export const workOfCommand = (bill: CommandBill, customer: Partial<CurrentCustomer>): WorkBill => ({
  createSubstationHierarchyId: bill.organizationHierarchyId,
  createSubstationHierarchyName: bill.organization,
  customerId: customer.Id,
  customerName: customer.Name,
  commandTicketId: bill.id,
  commander: bill.commander,
  commandReceiver: bill.commandReceiver,
})
