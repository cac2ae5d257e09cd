import { useCallback, useEffect, useState, useSyncExternalStore } from 'react'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import type { Navigation } from '@/app/ui/scene/scene'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { TabStrip } from '@/app/ui/widgets/TabStrip'
import { finishApprovals } from '@/modules/inventory-ticket/approval/approveTicket'
import { openTicketDetail } from '@/modules/inventory-ticket/detail/openTicketDetail'
import type { InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { inventoryPrivilege } from '@/modules/inventory-ticket/service/inventoryPrivilege'
import { session } from '@/modules/inventory-ticket/service/session'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { STATE } from '@/modules/ticket-kit/records/codes'
import { TicketPages } from './TicketPages'
import { useTicketPages } from './useTicketPages'

type Props = {
  readonly navigation: Navigation
  /** The nodes whose stocktakings are shown. */
  readonly hierarchyList: readonly HierarchyNode[]
}

const { CodeMap, hasAuth, hasCodes } = inventoryPrivilege
const READERS = [CodeMap.AssetTicketExecute, CodeMap.AssetTicketFull, CodeMap.AssetTicketRead]
const OPEN = [STATE.toDo, STATE.inProgress, STATE.submitted, STATE.rejected]
const DONE = [STATE.completed]
/** The service says with it that the user may not see the list. */
const NO_ACCESS = '401'

function Lists({ navigation, hierarchyList }: Props) {
  const [tab, setTab] = useState(0)
  const open = useTicketPages(OPEN, hierarchyList)
  const done = useTicketPages(DONE, hierarchyList)
  const lists = [open, done]
  // `epoch` changes with each login.
  const { epoch } = useSyncExternalStore(session.subscribe, session.current)
  useEffect(() => void finishApprovals(), [epoch])
  useOnlineFreshness(finishApprovals)

  const show = useCallback(
    (ticket: InventoryTicket, deviceTab?: number) =>
      openTicketDetail(navigation, { ticketId: ticket.id, deviceTab }),
    [navigation],
  )
  if (lists.some(({ failure }) => failure?.code === NO_ACCESS)) return <NoAccess />
  return (
    <>
      <TabStrip
        array={[
          `${localStr('lang_ticket_list_tab_undone')}(${open.total})`,
          `${localStr('lang_ticket_list_tab_done')}(${done.total})`,
        ]}
        currentIndex={tab}
        onClick={next => {
          setTab(next)
          lists[next]!.reload()
        }}
      />
      <TicketPages key={tab} pages={lists[tab]!} onOpen={show} />
    </>
  )
}

const NoAccess = () => <EmptyView emptyText={localStr('lang_ticket_list_no_permission')} />

/** The customer's stocktakings: those under way, and those that are done. */
export function TicketList(props: Props) {
  // Another customer has other tickets: nothing of the last one's stays.
  const { customerId } = useSyncExternalStore(session.subscribe, session.current)
  if (hasCodes() && !READERS.some(hasAuth)) return <NoAccess />
  return <Lists key={customerId} {...props} />
}
