/*
 * Opens the one dialog that fits the asked item and turns its answer into edits of the bill. An
 * item is tried in a fixed order: first as a choice out of a list, then as a signature, then as
 * crew, circuits or a time. Answers go out through onEdit under the place that jobBillKeys names,
 * save for the later table signatures, which go through onSign. Nothing is kept here: the caller
 * owns both the bill and the question.
 */
import dayjs from 'dayjs'
import type { WorkBill } from '@/app/bills/data/workBill'
import { BillChoice } from '@/app/bills/shared/BillChoice'
import { BillSignature } from '@/app/bills/shared/BillSignature'
import { workersOf } from '@/app/bills/shared/persons'
import { CircuitPickerModal } from '@/app/bills/widgets/CircuitPickerModal'
import { TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { sameId } from '@/app/core/common/id'
import { DateDialog } from '@/app/ui/form/DateDialog'
import {
  crewOf,
  isSignature,
  isTableSign,
  jobBillKeys,
  type ItemKey,
  type TableSign,
} from '../jobBillKeys'
import type { JobBillState } from '../jobBillStates'
import { earliestFor } from '../orderTimes'
import { circuitsOf, withCircuits } from '../safetyMeasures'
import type { Edits } from '../workEdits'
import { CrewDialog } from './CrewDialog'
import { useItemChoice } from './useItemChoice'

export type AskedItem = { readonly item: ItemKey; readonly label: string }

type Props = {
  readonly bill: WorkBill
  readonly state: JobBillState
  /** What is being entered now. */
  readonly asked?: AskedItem
  readonly onClose: () => void
  readonly onEdit: (edits: Edits) => void
  /** For a signature that goes to the service at once. */
  readonly onSign: (key: TableSign, signKey: string) => void
}

const now = () => dayjs().format(TimeFormatYMDHM)

/** Asks for the value of one item. */
export function ItemDialog({ bill, state, asked, onClose, onEdit, onSign }: Props) {
  // Must run before the return below: React needs the same hooks in the same order on each render,
  // whether an item is asked or not.
  const { choiceOf, rooms, persons } = useItemChoice(bill, state, onEdit)
  if (!asked) return null
  const { item, label } = asked

  const choice = choiceOf(item)
  if (choice) return <BillChoice {...choice} onClose={onClose} />

  if (isSignature(item)) {
    return (
      <BillSignature
        hint={label}
        onSign={key => {
          // TABLE_SIGN1 is an ordinary edit of the bill, while TABLE_SIGN2 to TABLE_SIGN4 leave
          // through onSign. HS_SIGN also sets completeTime; ZJ_SIGN1, say, becomes the edit {
          // '10.key2': key }.
          if (isTableSign(item) && item !== 'TABLE_SIGN1') onSign(item, key)
          else if (item === 'HS_SIGN') onEdit({ completeWorkUserSign: key, completeTime: now() })
          else onEdit({ [jobBillKeys[item]]: key })
        }}
        onClose={onClose}
      />
    )
  }

  // What has neither a list nor SIGN in its key gets here; without a case of its own it ends in
  // the date dialog.
  switch (item) {
    case 'GZBYY':
      return (
        <CrewDialog
          crew={crewOf(bill)}
          names={workersOf(persons.data)}
          source={persons}
          onChange={crew => onEdit({ '2.key1': crew })}
          onClose={onClose}
        />
      )
    case 'ASSETS': {
      const { data = [] } = rooms
      const { workPlaceId } = bill
      return (
        <CircuitPickerModal
          title="选择回路"
          assets={workPlaceId ? data.filter(({ id }) => sameId(id, workPlaceId)) : data}
          source={rooms}
          select={circuitsOf(bill.circuitHierarchyName)}
          onMultiSelect={(...chosen) => onEdit(withCircuits(bill, ...chosen))}
          onCancel={onClose}
        />
      )
    }
    default:
      return (
        <DateDialog
          mode="datetime"
          minimum={earliestFor(item, bill)}
          onConfirm={date => {
            onClose()
            onEdit({ [jobBillKeys[item]]: dayjs(date).format(TimeFormatYMDHM) })
          }}
          onCancel={onClose}
        />
      )
  }
}
