import { emitAppEvent } from '@/app/core/common/appEvents'
import { ActionSheet } from '@/app/ui/dialogs/ActionSheet'

type Item = {
  readonly title: string
  readonly select?: boolean
  readonly index: number
  readonly type: 'Building' | 'Ticket'
  readonly ticketType?: number
}

type Menu = { readonly title?: string; readonly arrActions: readonly Item[] }

const MENUS: Readonly<Record<Item['type'], Menu>> = {
  Building: {
    arrActions: [
      { title: '编辑建筑', select: true, index: 0, type: 'Building' },
      { title: '删除', select: true, index: 1, type: 'Building' },
    ],
  },
  Ticket: {
    title: '请选择工单类型',
    arrActions: [
      { title: '现场工单', index: 0, type: 'Ticket', ticketType: 4 },
      { title: '随工工单', index: 1, type: 'Ticket', ticketType: 3 },
    ],
  },
}

type Props = {
  readonly type: Item['type']
  readonly modalVisible: boolean
  readonly onClose: () => void
}

/** A menu over the main frame. All pages hear what was chosen, by the event "actionSheetItemClick". */
export const FrameMenu = ({ type, modalVisible, onClose }: Props) => (
  <ActionSheet
    {...MENUS[type]}
    modalVisible={modalVisible}
    onCancel={onClose}
    onSelect={item => {
      onClose()
      emitAppEvent('actionSheetItemClick', item)
    }}
  />
)
