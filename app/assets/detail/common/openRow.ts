import type { InfoRow, NodeDetail } from '@/app/assets/data/infoRows'
import { openDocuments } from '@/app/assets/detail/documents/openDocuments'
import { openAssetLogs } from '@/app/assets/detail/logs/openAssetLogs'
import { openNode } from '@/app/assets/detail/openNode'
import { openPlans } from '@/app/assets/detail/plans/openPlans'
import { openNodeTickets } from '@/app/assets/detail/tickets/openNodeTickets'
import type { Navigation } from '@/app/ui/scene/scene'
import type { NodeInputs } from './NodeFrame'

type Opener = NodeInputs & { readonly navigation: Navigation; readonly detail?: NodeDetail }

/** Opens what the rows of all kinds of nodes lead to. Answers false for a row of the kind's own. */
export function openRow(row: InfoRow, { navigation, node, customerId, detail }: Opener): boolean {
  switch (row.type) {
    case 'ticketing':
      openNodeTickets(navigation, { node: node.Id, kind: 'open', customerId })
      return true
    case 'tending':
      openNodeTickets(navigation, { node: node.Id, kind: 'finished' })
      return true
    case 'log':
      openAssetLogs(navigation, { hierarchyId: node.Id })
      return true
    case 'singleLine':
      openDocuments(navigation, { documents: detail?.documents ?? [] })
      return true
    case 'planning':
      openPlans(navigation, { assetId: node.Id, CustomerId: customerId })
      return true
    case 'parent':
      if (detail?.parent) openNode(navigation, { node: detail.parent })
      return true
    default:
      return false
  }
}
