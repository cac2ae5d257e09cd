import { useCallback, useMemo, useState } from 'react'
import { SectionList, View } from 'react-native'
import { recordsIn } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { useMenu } from '@/app/ui/dialogs/useMenu'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { ApprovalDialog } from '@/modules/inventory-ticket/approval/ApprovalDialog'
import { checkOf } from '@/modules/inventory-ticket/records/assets'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { inventoryPrivilege } from '@/modules/inventory-ticket/service/inventoryPrivilege'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import { session } from '@/modules/inventory-ticket/service/session'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { RejectionNotice } from '@/modules/ticket-kit/detail/RejectionNotice'
import { TicketIds } from '@/modules/ticket-kit/detail/TicketIds'
import { isOpen, nextStep, rejectionOf } from '@/modules/ticket-kit/detail/ticketRules'
import { planRows } from '@/modules/ticket-kit/editors/planRows'
import { useEdges } from '@/platform/edges'
import { PullRefresh } from '@/platform/pullRefresh'
import { AssetRow } from '@/modules/inventory-ticket/asset/AssetRow'
import { AssetTabs } from './AssetTabs'
import { TicketButtons } from './TicketButtons'
import { TicketHead } from './TicketHead'
import { useDevicePages } from './useDevicePages'
import type { ShownTicket } from './useTicket'
import { useTabStart } from './useTabStart'
import { useTicketSteps } from './useTicketSteps'

type Props = SceneProps & {
  readonly ticket: InventoryTicket
  readonly shown: ShownTicket
  readonly deviceTab: number
}

const { CodeMap, hasAuth } = inventoryPrivilege
const MARGIN = 16
const GAP = 10
const SCAN = 0
const BY_HAND = 1

/** A stocktaking that has loaded. */
export function TicketPage({ ticket, shown, deviceTab, ...screen }: Props) {
  const { navigation } = screen
  const { status, failure, reload } = shown
  const { ticketState, executors, extensionProperties } = ticket
  const assets = useMemo(() => ticket.assets ?? [], [ticket.assets])
  const allows = (mode: number) =>
    recordsIn(extensionProperties, 'mode').some(({ value }) => value === mode)
  const isExecutor = !!executors?.some(({ userId }) => sameId(userId, session.current().userId))
  const mayExecute = isExecutor && hasAuth(CodeMap.AssetTicketExecute)
  const mayManage = hasAuth(CodeMap.AssetTicketFull)
  const next = nextStep(ticketState, { mayExecute, mayManage })
  const canCheck = next === 'finish' && allows(BY_HAND)

  const [tab, setTab] = useState(deviceTab)
  const sections = useMemo(
    () => [{ data: assets.filter(asset => tab === 0 || checkOf(asset) === tab) }],
    [assets, tab],
  )
  const { list, measureHead } = useTabStart(tab)
  const [isApproving, setApproving] = useState(false)
  const [menu, openMenu] = useMenu()
  const refresh = useCallback(() => void reload(), [reload])
  const steps = useTicketSteps(ticket, reload)
  const pages = useDevicePages(navigation, ticket, refresh)
  const rejection = rejectionOf(ticket)
  const { bottom } = useEdges()

  const openEdit = () =>
    openMenu(
      planRows(navigation, {
        ticket,
        loadCandidates: () => inventoryService.executors(ticket.objectId),
        loadWorkloads: inventoryService.workloads,
        edit: fields => void steps.edit(fields),
      }),
    )
  const removeFound = (asset: InventoryAsset) => {
    if (checkOf(asset) === CHECK.gained) steps.removeFound(asset)
  }
  return (
    <Screen
      {...screen}
      title={localStr('lang_ticket_detail')}
      actions={[
        {
          icon: 'edit',
          label: localStr('lang_ticket_detail_edit'),
          onPress: openEdit,
          isShown: mayManage && isOpen(ticketState),
          testID: 'ticket.edit',
        },
      ]}
    >
      {status === 'failed' && <FailureNotice text={failure} onRetry={refresh} />}
      <SectionList
        {...list}
        testID="ticket.page"
        sections={sections}
        keyExtractor={asset => asset.assetId}
        stickySectionHeadersEnabled
        ListHeaderComponent={
          <View onLayout={measureHead} style={{ paddingBottom: GAP }}>
            {rejection && <RejectionNotice rejection={rejection} />}
            <TicketHead ticket={ticket} />
          </View>
        }
        renderSectionHeader={() => <AssetTabs assets={assets} chosen={tab} onChoose={setTab} />}
        renderItem={({ item }) => (
          <AssetRow
            asset={item}
            canCheck={canCheck}
            onPress={pages.open}
            onLongPress={removeFound}
          />
        )}
        ListFooterComponent={<TicketIds ticket={ticket} />}
        refreshControl={
          <PullRefresh
            refreshing={status === 'loading'}
            onRefresh={refresh}
            tintColor={appTheme.vhBrandNomarl}
            colors={[appTheme.vhBrandNomarl]}
          />
        }
        contentContainerStyle={{ paddingBottom: next ? MARGIN : MARGIN + bottom }}
      />
      <TicketButtons
        next={next}
        steps={steps}
        onApprove={() => setApproving(true)}
        onAdd={pages.add}
        onScan={allows(SCAN) ? pages.scan : undefined}
      />
      {menu}
      {isApproving && (
        <ApprovalDialog
          onCancel={() => setApproving(false)}
          onApprove={chosen => {
            setApproving(false)
            void steps.approve(chosen)
          }}
        />
      )}
    </Screen>
  )
}
