import type { WorkBill } from '@/app/bills/data/workBill'
import { withValue, type BillValues } from './jobBillKeys'

/** What a user has changed and not saved, by its place. */
export type Edits = Partial<BillValues>

export const withEdits = (bill: WorkBill, edits: Edits): WorkBill =>
  Object.entries(edits).reduce((changed, edit) => withValue(changed, ...edit), bill)
