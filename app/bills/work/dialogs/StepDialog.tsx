/*
 * Leads from a question about a safety step to a new list of steps for the bill. A question with
 * beside goes to the InsertSheet first, whose position comes back through onAsk as an insert
 * question; edit and insert then open the same editor. Saving hands over the whole list and not
 * the single step.
 */
import type { WorkBill } from '@/app/bills/data/workBill'
import { InsertSheet } from '@/app/bills/shared/InsertSheet'
import { circuitsOf, stepsOf, withNewStep, withStep, type WrittenStep } from '../safetyMeasures'
import type { Edits } from '../workEdits'
import { SafetyMeasureEditDialog } from './SafetyMeasureEditDialog'

/** A step to change, one beside which a new one goes, or where in a group the new one goes. */
export type AskedStep =
  | { readonly edit: number }
  | { readonly beside: number }
  | { readonly insert: number; readonly group: string }

type Props = {
  readonly bill: WorkBill
  readonly asked: AskedStep
  readonly onAsk: (asked?: AskedStep) => void
  readonly onEdit: (edits: Edits) => void
}

const EMPTY: WrittenStep = { action: '', content: '', circuits: [] }

/** Changes a step of the safety measures, or adds one. */
export function StepDialog({ bill, asked, onAsk, onEdit }: Props) {
  const steps = stepsOf(bill)
  const close = () => onAsk(undefined)

  if ('beside' in asked) {
    // The new step joins the group of its neighbour; an index without a step gives the empty
    // group.
    const { stepGroup: group = '' } = steps[asked.beside] ?? {}
    return (
      <InsertSheet
        title="添加安全措施"
        beside={asked.beside}
        onInsert={insert => onAsk({ insert, group })}
        onClose={close}
      />
    )
  }

  const edited = 'edit' in asked ? steps[asked.edit] : undefined
  // The editor does not close itself, so saving has to clear the question as well.
  const save = (written: WrittenStep) => {
    close()
    onEdit({
      'safetyMeasure.safetyMeasureItems':
        'edit' in asked
          ? withStep(steps, asked.edit, written)
          : withNewStep(steps, asked.insert, asked.group, written),
    })
  }
  return (
    <SafetyMeasureEditDialog
      step={edited ? { ...edited, circuits: circuitsOf(edited.circuitHierarchyName) } : EMPTY}
      assets={circuitsOf(bill.circuitHierarchyName)}
      onSave={save}
      onCancel={close}
    />
  )
}
