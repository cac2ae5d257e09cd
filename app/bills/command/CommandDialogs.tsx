import dayjs from 'dayjs'
import { loadSubstationAsset } from '@/app/bills/data/billLists'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { BillChoice } from '@/app/bills/shared/BillChoice'
import { useListFor } from '@/app/bills/shared/useListFor'
import { CircuitPickerModal } from '@/app/bills/widgets/CircuitPickerModal'
import { TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { DateDialog } from '@/app/ui/form/DateDialog'
import type { PaperField } from './CommandPaper'
import { useCommandChoice } from './useCommandChoice'

type Props = {
  readonly bill: CommandBill
  readonly isWriting: boolean
  /** What is being chosen now. */
  readonly field?: PaperField
  readonly onClose: () => void
  readonly onChange: (changes: Partial<CommandBill>) => void
}

const dateOf = (time?: string) => (time ? dayjs(time).toDate() : undefined)

/** Asks for the value of one field. */
export function CommandDialogs({ bill, isWriting, field, onClose, onChange }: Props) {
  const choiceOf = useCommandChoice(bill, isWriting, onChange)
  const rooms = useListFor(
    loadSubstationAsset,
    isWriting ? bill.organizationHierarchyId : undefined,
  )
  if (!field) return null

  const choice = choiceOf(field)
  if (choice) return <BillChoice {...choice} onClose={onClose} />

  if (field === 'commandTime' || field === 'powerOffTime') {
    const isOrder = field === 'commandTime'
    return (
      <DateDialog
        mode="datetime"
        minimum={isOrder ? undefined : dateOf(bill.commandTime)}
        maximum={isOrder ? dateOf(bill.powerOffTime) : undefined}
        onConfirm={date => {
          onClose()
          onChange({ [field]: dayjs(date).format(TimeFormatYMDHM) })
        }}
        onCancel={onClose}
      />
    )
  }
  return (
    <CircuitPickerModal
      // "Test" is the title that this list is meant to have.
      title="测试"
      assets={rooms.data ?? []}
      source={rooms}
      onClickAsset={(room, circuit) => {
        onClose()
        onChange({
          roomHierarchyId: room.id,
          circuitHierarchyId: circuit.id,
          circuitSerialNumber: circuit.serialNumber,
          circuitName: circuit.name,
        })
      }}
      onCancel={onClose}
    />
  )
}
