import type { BillChange } from '@/app/bills/data/changeBill'
import type { WorkBill } from '@/app/bills/data/workBill'
import {
  bindJobBillToCommandBill,
  createJobBill,
  editJobBill,
  finishJobBillTask,
  recycleJobBill,
  signJobBill,
  updateJobBillOrder,
  updateJobBillOrderDuty,
  type SignType,
} from '@/app/bills/data/workRequests'
import { askForResult } from '@/app/bills/shared/askForResult'
import type { BillPage } from '@/app/bills/shared/useBill'
import { askBeforeVoiding, sayWhy } from '@/app/bills/shared/warnings'
import type { Id } from '@/app/core/common/id'
import type { BillPermissions } from '@/app/core/session/billPermissions'
import { findNewWork } from './findNewWork'
import { itemStateOf } from './itemStates'
import { isFilled, jobBillKeys, valueAt, type TableSign } from './jobBillKeys'
import { stateOf } from './jobBillStates'
import { endsBeforeItBegins, PLAN_ENDS_TOO_EARLY, wrongTime } from './orderTimes'
import { groupDone, groupsOf, stepsOf } from './safetyMeasures'
import type { WorkEditing } from './useWorkEditing'
import { holdsEdits, only, withEdits } from './workEdits'

const FAILED = 1

type Options = {
  readonly page: BillPage<WorkBill>
  readonly editing: WorkEditing
  readonly rights: BillPermissions['job']
  readonly openCommandBill: () => void
}

type SavedBill = WorkBill & { readonly id: Id }

/** Everything that a user can do to a work bill. */
export function useWorkWrites({ page, editing, rights, openCommandBill }: Options) {
  const { state, shown, edits, isSaving } = editing

  const change = async (made: BillChange<WorkBill>, onDone?: () => void) => {
    isSaving.current = true
    const outcome = await page.change(made)
    if (outcome === 'outdated') editing.giveWay(page.latest() ?? shown)
    if (outcome === 'done') onDone?.()
    isSaving.current = false
    // The service has only said that it took the change: the times are its own.
    if (outcome === 'done') void page.reload()
    return outcome === 'done'
  }

  const save = (
    send: (bill: SavedBill) => ReturnType<typeof editJobBill | typeof recycleJobBill>,
  ) =>
    change(
      {
        write: now => (editing.fits(now) ? send(withEdits(now, edits) as SavedBill) : undefined),
        // The service notes by itself when it took the bill back.
        isMade: bill =>
          holdsEdits(
            bill,
            only(edits, place => place !== 'completeTime'),
          ),
      },
      editing.close,
    )

  const saveOrder = async () => {
    if (!(await save(updateJobBillOrder))) return
    const bill = page.latest()
    if (!bill?.executionResult || bill.commandTicketId === undefined) return
    const { executionResult, processComplete, commandTicketType } = bill
    if (executionResult === FAILED) askForResult('已作废', commandTicketType, openCommandBill)
    else if (processComplete) askForResult('已完成', commandTicketType, openCommandBill)
  }

  return {
    async save() {
      const isPlanned = state === 'EDIT'
      const wrong = isPlanned
        ? endsBeforeItBegins(shown) && PLAN_ENDS_TOO_EARLY
        : state !== 'WAITING_RECYCLE' && wrongTime(shown)
      if (wrong) return sayWhy(wrong)

      if (shown.id === undefined) {
        const call = { ...createJobBill(shown), find: findNewWork(shown) }
        if ((await page.create(call)) === 'done') editing.close()
      } else if (isPlanned) {
        if (editing.hasChanges) await save(editJobBill)
        // The second of two quick taps on "edit" lands here.
        else if (editing.isSettled) editing.close()
      } else if (state === 'WAITING_RECYCLE') await save(recycleJobBill)
      else if (state !== 'ORDER_DOING') {
        await save(bill => updateJobBillOrderDuty(bill, state === 'DUTY_SIGNING'))
      } else if (shown.executionResult === FAILED) askBeforeVoiding(() => void saveOrder())
      else await saveOrder()
    },

    sign: (key: TableSign, signKey: string) =>
      change({
        write(now) {
          const isItsTurn = itemStateOf(key, stateOf(now, rights), now) === 'ITEM_SIGN'
          const signType = jobBillKeys[key].split('.')[1] as SignType
          return isItsTurn ? signJobBill({ id: now.id!, signType, signKey }) : undefined
        },
        isMade: bill => valueAt(bill, jobBillKeys[key]) === signKey,
      }),

    /** The safety measures of one group are in place. */
    finishGroup: (name: string) =>
      change({
        write(now) {
          const steps = isFilled(now, 'TABLE_SIGN2') ? groupDone(now, name) : undefined
          return steps && finishJobBillTask(now.id!, steps)
        },
        isMade: bill =>
          groupsOf(stepsOf(bill)).some(group => group.name === name && group.progress === 'done'),
      }),

    link: (commandTicketId: Id) =>
      change({
        write: now =>
          now.commandTicketId === undefined
            ? bindJobBillToCommandBill({ workTicketId: now.id!, commandTicketId })
            : undefined,
        isMade: bill => bill.commandTicketId === commandTicketId,
      }),
  }
}
