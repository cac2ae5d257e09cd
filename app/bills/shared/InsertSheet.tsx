import { ActionSheet } from '@/app/ui/dialogs/ActionSheet'

const PLACES = [
  { title: '在上面添加一条', offset: 0 },
  { title: '在下面添加一条', offset: 1 },
]

type Props = {
  readonly title: string
  /** The step beside which the new one goes. */
  readonly beside: number
  readonly onInsert: (place: number) => void
  readonly onClose: () => void
}

/** Asks whether a new step goes above another one or below it. */
export const InsertSheet = ({ title, beside, onInsert, onClose }: Props) => (
  <ActionSheet
    modalVisible
    title={title}
    arrActions={PLACES}
    onSelect={({ offset }) => {
      onClose()
      onInsert(beside + offset)
    }}
    onCancel={onClose}
  />
)
