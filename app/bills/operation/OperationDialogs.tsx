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
import { InsertSheet } from '@/app/bills/shared/InsertSheet'
import { commandersOf, workersOf } from '@/app/bills/shared/persons'
import { useListFor } from '@/app/bills/shared/useListFor'
import { useTemplateChoice } from '@/app/bills/shared/useTemplateChoice'
import { circuitText } from '@/app/bills/widgets/circuitText'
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

/** Asks for what the bill needs while it is written. */
export function OperationDialogs({ bill, isWriting, asked, onClose, onChange }: Props) {
  const isOfWork = isWriting && bill.ticketType === FROM_WORK
  const persons = useListFor(loadPersonData, isOfWork ? bill.organizationHierarchyId : undefined)
  const free = useListFor(loadUnbindAssets, isOfWork ? bill.workTicketId : undefined)
  const templates = useTemplateChoice({
    isNeeded: isWriting,
    load: loadOperateBillTemplates,
    loadSteps: loadOperateBillSteps,
    onTake: steps => onChange({ operationStepList: stepsFrom(steps, bill) }),
  })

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
      <InsertSheet
        title={`第${asked.beside + 1}条`}
        beside={asked.beside}
        onInsert={place =>
          onChange({ operationStepList: withNewStep(bill.operationStepList ?? [], place, bill) })
        }
        onClose={onClose}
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
    case 'template':
      return <BillChoice title="选择操作项模板" {...templates} onClose={onClose} />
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
