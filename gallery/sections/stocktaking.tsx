import { useSelector } from 'react-redux'
import { recordsIn } from '@/app/core/common/actions'
import { selectHierarchy } from '@/app/core/session/commonSlice'
import { selectUser } from '@/app/core/session/userSlice'
import { useTicketModules } from '@/app/shell/main/useTicketModules'
import { useScene } from '@/app/ui/scene/scene'
import { ApprovalDialog } from '@/modules/inventory-ticket/approval/ApprovalDialog'
import { AssetRow } from '@/modules/inventory-ticket/asset/AssetRow'
import { TicketRow } from '@/modules/inventory-ticket/list/TicketRow'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import { inventoryService } from '@/modules/inventory-ticket/service/inventoryService'
import { media } from '@/modules/inventory-ticket/service/media'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import type { Note } from '@/modules/ticket-kit/editors/noteDrafts'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import { openNoteEditor } from '@/modules/ticket-kit/editors/openNoteEditor'
import type { Entry, Section } from '../entry'
import { Open, Owner, Page, Row, say } from '../samples'

const nothing = () => {}

const assets = () =>
  Object.values(CHECK).map((assetPointCheckState, index) => ({
    assetId: String(index),
    assetName: say('Moulded case circuit breaker', '塑壳断路器'),
    code: `LG-010${index}`,
    extensionProperties: { assetPointCheckState },
  }))

/** Saves with the first stocktaking of the list. */
function OpenNote() {
  const { navigation } = useScene()
  const isReady = useTicketModules(useSelector(selectUser))
  const locations = useSelector(selectHierarchy).map(({ id, templateId }) => ({
    locationId: id,
    locationType: templateId,
  }))
  if (!isReady) return null

  async function save({ content, pictures }: Note): Promise<boolean> {
    const first = { ticketStatus: [20], locations, pageIndex: 1 }
    const id = recordsIn(dataOf(await inventoryService.list(first)), 'list')[0]!.id
    const stored = pictures.map(({ key = '', name = '' }) => ({ key, name }))
    return succeeds(inventoryService.saveLog({ id, content, pictures: stored }))
  }
  const open = () =>
    openNoteEditor(navigation, 'ticket_log_edit', {
      title: say('Edit work log', '编辑日志'),
      note: { content: say('The lamp was replaced.', '已更换指示灯。'), pictures: [] },
      draftName: 'gallery',
      media,
      store: media.upload,
      save,
    })
  return <Open text={say('A log', '日志')} onPress={open} />
}

const entries: readonly Entry[] = [
  {
    name: 'TicketRow',
    about: 'A stocktaking in a list. Its counts open the devices with that result.',
    states: () => (
      <Page style={{ paddingHorizontal: 12, paddingBottom: 8 }}>
        {[10, 20, 30, 40, 50, 60].map(ticketState => (
          <TicketRow
            key={ticketState}
            rowData={{
              id: String(ticketState),
              title: say('Quarterly count of the assets', '季度资产盘点'),
              ticketState,
              startTime: '2026-03-02 09:00:00',
              endTime: '2026-03-08 18:00:00',
              isExpired: ticketState === 20,
              assets: assets(),
            }}
            onRowClick={nothing}
            onInventoryItemClick={nothing}
          />
        ))}
      </Page>
    ),
  },
  {
    name: 'AssetRow',
    about: 'A device of a stocktaking, and what is said of it.',
    states: () => (
      <>
        {assets().map(asset => (
          <AssetRow
            key={asset.assetId}
            asset={asset}
            canCheck
            onPress={nothing}
            onLongPress={nothing}
          />
        ))}
      </>
    ),
  },
  {
    name: 'ApprovalDialog',
    about: 'Asks what shall follow from an approval.',
    states: () => (
      <Row>
        <Owner text={say('Approve', '审批')}>
          {(isOpen, close) => isOpen && <ApprovalDialog onApprove={close} onCancel={close} />}
        </Owner>
      </Row>
    ),
  },
  {
    name: 'NoteEditor',
    about: 'A text with pictures: the log of a ticket, or a remark.',
    states: () => (
      <Row>
        <OpenNote />
      </Row>
    ),
  },
]

export const stocktaking: Section = {
  name: 'Tickets',
  folder: 'modules',
  entries,
}
