/*
 * Draws whichever dialog the current question calls for, with asked as the single switch: an
 * object with item goes to ItemDialog, another object to StepDialog, and a string to one of the
 * choices made here. A dialog is closed by asking undefined. What is entered goes out through
 * onEdit, onSign and onLink, while operation bills are opened by navigation.
 */
import {
  getJobBillTplInfo,
  listJobBillTplList,
  type UnboundCircuits,
} from '@/app/bills/data/billLists'
import { POWER_OFF, POWER_ON } from '@/app/bills/data/billRecords'
import type { WorkBill } from '@/app/bills/data/workBill'
import { operationOfWork } from '@/app/bills/operation/newOperationBill'
import { openOperationBill, showOperationBill } from '@/app/bills/operation/openOperationBill'
import { BillChoice } from '@/app/bills/shared/BillChoice'
import { useTemplateChoice } from '@/app/bills/shared/useTemplateChoice'
import type { Id } from '@/app/core/common/id'
import { useScene } from '@/app/ui/scene/scene'
import type { TableSign } from '../jobBillKeys'
import type { JobBillState } from '../jobBillStates'
import { openOperationsOf, operationText, stepsFrom } from '../safetyMeasures'
import type { Edits } from '../workEdits'
import { CommandBillAssignModal } from './CommandBillAssignModal'
import { ItemDialog, type AskedItem } from './ItemDialog'
import { StepDialog, type AskedStep } from './StepDialog'

/** What the user is asked for. */
export type Asked = AskedItem | AskedStep | 'template' | 'operation' | 'switch' | 'link'

type Props = {
  readonly bill: WorkBill
  readonly state: JobBillState
  readonly free?: UnboundCircuits
  readonly parties?: Pick<WorkBill, 'commander' | 'commandReceiver'>
  readonly asked?: Asked
  readonly onAsk: (asked?: Asked) => void
  readonly onEdit: (edits: Edits) => void
  readonly onSign: (key: TableSign, signKey: string) => void
  readonly onLink: (commandTicketId: Id) => void
}

/** Asks for what the bill needs: values, steps, signatures, and the bills that belong to it. */
export function WorkDialogs({ bill, state, free, parties, asked, onAsk, ...does }: Props) {
  const { onEdit, onSign, onLink } = does
  const { navigation } = useScene()
  const templates = useTemplateChoice({
    isNeeded: state === 'EDIT',
    load: listJobBillTplList,
    loadSteps: getJobBillTplInfo,
    // The steps of a template take the place of the whole list in the bill; they are not added to
    // it.
    onTake: steps => onEdit({ 'safetyMeasure.safetyMeasureItems': stepsFrom(steps, bill) }),
  })
  const close = () => onAsk(undefined)

  const other = () => {
    switch (asked) {
      case 'template':
        return <BillChoice title="选择安全措施模板" {...templates} onClose={close} />
      case 'operation':
        return (
          <OperationChoice
            free={free}
            onPick={type =>
              openOperationBill(navigation, { initData: operationOfWork(bill, type, parties) })
            }
            onClose={close}
          />
        )
      case 'switch': {
        // One array serves both the texts and the pick, so the index points at the bill whose text
        // was tapped.
        const open = openOperationsOf(bill)
        return (
          <BillChoice
            title="请选择操作票"
            items={open.map(made => operationText(bill, made))}
            onPick={index => showOperationBill(navigation, open[index]!.id!)}
            onClose={close}
          />
        )
      }
      // The id of the bill is taken for granted below, so this may be asked only for a bill that
      // has one.
      case 'link':
        return (
          <CommandBillAssignModal
            workTicketId={bill.id!}
            onItemClick={id => {
              close()
              onLink(id)
            }}
            onCancel={close}
          />
        )
      default:
        // An item is left out since ItemDialog below takes it; without that test it would be drawn
        // as a step too.
        return asked && !('item' in asked) ? (
          <StepDialog bill={bill} asked={asked} onAsk={onAsk} onEdit={onEdit} />
        ) : null
    }
  }

  // ItemDialog stays mounted even when no item is asked, so its hooks live on from one question to
  // the next. The others are mounted for their own question alone.
  return (
    <>
      <ItemDialog
        bill={bill}
        state={state}
        asked={typeof asked === 'object' && 'item' in asked ? asked : undefined}
        onClose={close}
        onEdit={onEdit}
        onSign={onSign}
      />
      {other()}
    </>
  )
}

type OperationProps = {
  readonly free?: UnboundCircuits
  readonly onPick: (type: number) => void
  readonly onClose: () => void
}

/** A circuit is switched off before the work, and on again after it. */
function OperationChoice({ free, onPick, onClose }: OperationProps) {
  // A kind without circuits is not offered, and while free is undefined neither is. With powerDown
  // empty and one circuit in powerUp, POWER_ON alone remains, at index 0; a pick must therefore be
  // looked up in this filtered list.
  const kinds = [
    { title: '停电操作票', type: POWER_OFF, circuits: free?.powerDown },
    { title: '送电操作票', type: POWER_ON, circuits: free?.powerUp },
  ].filter(({ circuits }) => circuits?.length)
  return (
    <BillChoice
      title="请选择操作票类型"
      items={kinds}
      onPick={index => onPick(kinds[index]!.type)}
      onClose={onClose}
    />
  )
}
