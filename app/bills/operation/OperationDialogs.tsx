import { useSelector } from 'react-redux'
import type { OperationBill } from '@/app/bills/data/billRecords'
import {
  loadOperateBillSteps,
  loadOperateBillTemplates,
  loadPersonData,
  loadUnbindAssets,
} from '@/app/bills/data/billLists'
import { FROM_WORK, POWER_ON } from '@/app/bills/data/billRecords'
import { BillChoice } from '@/app/bills/shared/BillChoice'
import { BillSignature } from '@/app/bills/shared/BillSignature'
import { commandersOf, workersOf } from '@/app/bills/shared/persons'
import { useListFor } from '@/app/bills/shared/useListFor'
import { circuitText } from '@/app/bills/widgets/circuitText'
import { useAppDispatch } from '@/app/core/common/store'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { ActionSheet } from '@/app/ui/dialogs/ActionSheet'
import { useScene } from '@/app/ui/scene/scene'
import {
  SIGNATURES,
  stepsFrom,
  withCircuit,
  withNewStep,
  type SignatureField,
} from './operationRules'

/** What the user is asked for: a field, a signature, or where a new step goes beside this one. */
export type Asked =
  | 'commander'
  | 'commandReceiver'
  | 'circuit'
  | 'template'
  | { readonly sign: SignatureField }
  | { readonly beside: number }

type Props = {
  readonly bill: OperationBill
  readonly isWriting: boolean
  readonly asked?: Asked
  readonly onClose: () => void
  readonly onChange: (changes: Partial<OperationBill>) => void
}

const NEW_STEP = [
  { title: '在上面添加一条', offset: 0 },
  { title: '在下面添加一条', offset: 1 },
]

/** Asks for what the bill needs while it is written. */
export function OperationDialogs({ bill, isWriting, asked, onClose, onChange }: Props) {
  const dispatch = useAppDispatch()
  const { showSpinner, hideHud } = useScene()
  const customerId = useSelector(selectCustomer).Id
  const isOfWork = isWriting && bill.ticketType === FROM_WORK
  const persons = useListFor(loadPersonData, isOfWork ? bill.organizationHierarchyId : undefined)
  const free = useListFor(loadUnbindAssets, isOfWork ? bill.workTicketId : undefined)
  const templates = useListFor(loadOperateBillTemplates, isWriting ? customerId : undefined)

  const takeSteps = async (templateId: string | number) => {
    showSpinner()
    try {
      const steps = await loadOperateBillSteps(templateId)
      onChange({ operationStepList: stepsFrom(steps, bill) })
    } catch (error) {
      // The slot for failures knows what to say, and when it is the session that has ended.
      dispatch({ type: 'OPERATE_BILL_STEPS_FAILURE', error })
    } finally {
      hideHud()
    }
  }

  if (asked === undefined) return null
  if (typeof asked === 'object') {
    if ('sign' in asked) {
      return (
        <BillSignature
          hint={Object.fromEntries(SIGNATURES)[asked.sign]}
          onSign={key => onChange({ [asked.sign]: key })}
          onClose={onClose}
        />
      )
    }
    return (
      <ActionSheet
        modalVisible
        title={`第${asked.beside + 1}条`}
        arrActions={NEW_STEP}
        onSelect={({ offset }) => {
          onClose()
          const steps = bill.operationStepList ?? []
          onChange({ operationStepList: withNewStep(steps, asked.beside + offset, bill) })
        }}
        onCancel={onClose}
      />
    )
  }

  switch (asked) {
    case 'circuit': {
      const circuits = free.data?.[bill.operationType === POWER_ON ? 'powerUp' : 'powerDown'] ?? []
      return (
        <BillChoice
          title="请选择回路"
          items={circuits.map(circuitText)}
          source={free}
          onPick={index => onChange(withCircuit(bill, circuits[index]!))}
          onClose={onClose}
        />
      )
    }
    case 'template': {
      const { data = [] } = templates
      return (
        <BillChoice
          title="选择操作项模板"
          items={data}
          source={templates}
          onPick={index => void takeSteps(data[index]!.templateId)}
          onClose={onClose}
        />
      )
    }
    default: {
      const isCommander = asked === 'commander'
      const names = isCommander ? commandersOf(persons.data) : workersOf(persons.data)
      return (
        <BillChoice
          title={isCommander ? '请选择发令人' : '请选择受令人'}
          items={names}
          source={persons}
          onPick={index => onChange({ [asked]: names[index] })}
          onClose={onClose}
        />
      )
    }
  }
}
