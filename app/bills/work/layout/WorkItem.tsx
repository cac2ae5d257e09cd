import { View } from 'react-native'
import type { WorkBill } from '@/app/bills/data/workBill'
import { itemStateOf, type ItemState } from '../itemStates'
import type { ItemKey } from '../jobBillKeys'
import type { JobBillState } from '../jobBillStates'
import type { Edits } from '../workEdits'
import { ItemContent } from './ItemContent'

/** The bill as the user sees it, and what they can do to its items. */
export type Paper = {
  readonly bill: WorkBill
  readonly state: JobBillState
  readonly onTap: (key: ItemKey, label: string) => void
  readonly onEdit: (edits: Edits) => void
}

export type ItemProps = Paper & {
  readonly name: ItemKey
  /** What the item is, for screen readers and for the sheet that asks for it. */
  readonly label: string
}

type Props = ItemProps & {
  /** Of its frame, while there is something to enter. */
  readonly width?: number
}

const FRAMED: readonly ItemState[] = [
  'ITEM_SELECT',
  'ITEM_LOCKED',
  'ITEM_INPUT',
  'ITEM_LOCKED_INPUT',
  'ITEM_CIRCUITS',
  'ITEM_CREW',
]
/** Holds a time. Where less is left in the line, the frame begins a new one. */
const LEAST = 126
const IN_TEXT = { flexShrink: 1 }

/** One item of the paper: how it shows, and what a tap does, follow from the state of the bill. */
export function WorkItem({ width, ...item }: Props) {
  const look = itemStateOf(item.name, item.state, item.bill)
  const frame = width !== undefined &&
    FRAMED.includes(look) && {
      flexGrow: 1,
      flexBasis: Math.min(width, LEAST),
      maxWidth: width,
    }
  return (
    <View style={frame || IN_TEXT}>
      <ItemContent {...item} look={look} />
    </View>
  )
}
