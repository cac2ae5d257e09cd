import { useRef } from 'react'
import type { CommandBill } from '@/app/bills/data/billRecords'
import type { BillChange } from '@/app/bills/data/changeBill'
import type { Creation } from '@/app/bills/data/createBill'
import { holdsEdits, readsAlike } from '@/app/bills/data/enteredWork'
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
import { useSettled } from '@/app/ui/widgets/useSettled'
import { beforeNewWork } from './beforeNewWork'
import { itemStateOf } from './itemStates'
import { isFilled, jobBillKeys, valueAt, type TableSign } from './jobBillKeys'
import { stateOf, type OpenState } from './jobBillStates'
import { endsBeforeItBegins, PLAN_ENDS_TOO_EARLY, wrongTime } from './orderTimes'
import { groupDone, groupsOf, stepsOf } from './safetyMeasures'
import { ISSUED, workPaper, type WorkEditing } from './workEditor'
import { withEdits } from './workEdits'

const FAILED = 1

type Options = {
  readonly page: BillPage<WorkBill>
  readonly bill: WorkBill
  readonly editing: WorkEditing
  readonly rights: BillPermissions['job']
  /** The command bill that a new one is made from. */
  readonly order?: CommandBill
  readonly openCommandBill: () => void
}

type SavedBill = WorkBill & { readonly id: Id }
type Fits = ReturnType<WorkEditing['send']>
type Send = (bill: SavedBill) => ReturnType<typeof editJobBill | typeof recycleJobBill>

/** Everything that a user can do to a work bill. */
export function useWorkWrites(options: Options) {
  const { page, bill, editing, rights, order, openCommandBill } = options
  const { mode: state, shown, edits, tries } = editing
  // False for a moment after it has changed.
  const isSettled = useSettled(state)
  /** Each try to sign has a picture of its own. */
  const ownSigns = useRef(new Set<unknown>())
  const isAsRead = (read: WorkBill, now: WorkBill) => readsAlike(workPaper, ISSUED, read, now)

  const change = async (made: BillChange<WorkBill>, creation?: Creation<WorkBill>) => {
    const isDone = (await page.change(made, creation)) === 'done'
    // The service has only said that it took the change: the times are its own.
    if (isDone) void page.reload()
    return isDone
  }

  const save = async (send: Send, create?: (fits: Fits) => Creation<WorkBill>) => {
    const fits = editing.send()
    const creation = create?.(fits)
    const isStillOpen = (now: WorkBill) => stateOf(now, rights, state as OpenState) === state
    const isDone = await change(
      {
        work: creation ? editing.work : `save ${JSON.stringify(edits)}`,
        write: now =>
          isStillOpen(now) && fits(now) ? send(withEdits(now, edits) as SavedBill) : undefined,
        isMade: now => holdsEdits(workPaper, now, edits),
      },
      creation,
    )
    if (isDone) editing.close()
    return isDone
  }

  const saveOrder = async () => {
    if (!(await save(updateJobBillOrder))) return
    const saved = page.latest()
    if (!saved?.executionResult || saved.commandTicketId === undefined) return
    const { executionResult, processComplete, commandTicketType } = saved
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
        const call = createJobBill(shown)
        await save(editJobBill, fits => ({ call, look: beforeNewWork(order, fits), ...tries }))
      } else if (isPlanned) {
        if (editing.hasChanges) await save(editJobBill)
        // The second of two quick taps on "edit" lands here.
        else if (isSettled) editing.close()
      } else if (state === 'WAITING_RECYCLE') await save(recycleJobBill)
      else if (state !== 'ORDER_DOING') {
        await save(now => updateJobBillOrderDuty(now, state === 'DUTY_SIGNING'))
      } else if (shown.executionResult === FAILED) askBeforeVoiding(() => void saveOrder())
      else await saveOrder()
    },

    /** `read` is the bill as the signer has read it. */
    sign: (key: TableSign, signKey: string, read: WorkBill) => {
      ownSigns.current.add(signKey)
      return change({
        work: `sign ${key}`,
        write(now) {
          const isItsTurn = itemStateOf(key, stateOf(now, rights), now) === 'ITEM_SIGN'
          const signType = jobBillKeys[key].split('.')[1] as SignType
          return isItsTurn && isAsRead(read, now)
            ? signJobBill({ id: now.id!, signType, signKey })
            : undefined
        },
        isMade: now => ownSigns.current.has(valueAt(now, jobBillKeys[key])),
      })
    },

    /** The safety measures of one group are in place. */
    finishGroup: (from: number) =>
      change({
        work: `group ${from}`,
        write(now) {
          const isReady = isFilled(now, 'TABLE_SIGN2') && isAsRead(bill, now)
          const steps = isReady ? groupDone(now, from) : undefined
          return steps && finishJobBillTask(now.id!, from, steps)
        },
        isMade: now =>
          groupsOf(stepsOf(now)).some(group => group.from === from && group.progress === 'done'),
      }),

    link: (commandTicketId: Id) =>
      change({
        work: `link ${commandTicketId}`,
        write: now =>
          now.commandTicketId === undefined
            ? bindJobBillToCommandBill({ workTicketId: now.id!, commandTicketId })
            : undefined,
        isMade: now => now.commandTicketId === commandTicketId,
      }),
  }
}
