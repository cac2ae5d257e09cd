import { FINISHED, OPEN, VOIDED, type OperationBill } from '@/app/bills/data/billRecords'
import { ASKS, type BillChange } from '@/app/bills/data/changeBill'
import type { Creation } from '@/app/bills/data/createBill'
import { holdsEdits, readsAlike } from '@/app/bills/data/enteredWork'
import {
  beginOperateBill,
  finishOperateBill,
  rejectOperateBill,
  saveOperateBill,
} from '@/app/bills/data/operationRequests'
import { askForResult } from '@/app/bills/shared/askForResult'
import type { BillPage } from '@/app/bills/shared/useBill'
import { sayWhy } from '@/app/bills/shared/warnings'
import { beforeNewOperation } from './beforeNewOperation'
import { operationPaper, SIGNED, type OperationEditing } from './operationEditor'
import {
  awaitsResult,
  canBeEdited,
  isAllDone,
  isSigned,
  isWrittenOut,
  numbered,
  withTick,
} from './operationRules'

type OperationChange = BillChange<OperationBill>

type Options = {
  readonly page: BillPage<OperationBill>
  readonly bill: OperationBill
  readonly editing: OperationEditing
  readonly openCommandBill: () => void
}

/** Everything that a user can do to an operation bill. */
export function useOperationWrites({ page, bill, editing, openCommandBill }: Options) {
  const { shown, edits } = editing
  const { operationStepList: steps = [] } = shown
  const isAsRead = (now: OperationBill) => readsAlike(operationPaper, SIGNED, bill, now)

  /** Saves the change together with all unsaved edits. */
  const move = async (made: OperationChange, creation?: Creation<OperationBill>) => {
    const write = (now: OperationBill) => (editing.disputes(now) ? ASKS : made.write(now))
    const outcome = await page.change({ ...made, write }, creation)
    if (outcome === 'done') editing.close()
    return outcome === 'done'
  }
  const end = async (made: OperationChange) => {
    if (!isSigned(shown)) return sayWhy('请完成签字后重试')
    editing.send()
    if (!(await move(made))) return
    const ended = page.latest()
    if (!ended || !awaitsResult(ended)) return
    const title = ended.status === FINISHED ? '已完成' : '已作废'
    askForResult(title, ended.commandTicketType, openCommandBill)
  }

  return {
    async save() {
      if (!isWrittenOut(steps)) return sayWhy('请填写完整操作项目')
      const written = edits.operationStepList
        ? { ...edits, operationStepList: numbered(steps) }
        : edits
      const draft = { ...shown, ...written }
      const fits = editing.send()
      await move(
        {
          work: shown.id === undefined ? editing.work : `save ${JSON.stringify(written)}`,
          write: now =>
            canBeEdited(now) && fits(now) ? saveOperateBill({ ...now, ...written }) : undefined,
          isMade: now => holdsEdits(operationPaper, now, written),
        },
        { call: saveOperateBill(draft), look: beforeNewOperation(draft, fits), ...editing.tries },
      )
    },
    begin: () =>
      move({
        work: 'begin',
        write: now => (canBeEdited(now) && isAsRead(now) ? beginOperateBill(now) : undefined),
        isMade: now => Boolean(now.operationBeginTime),
      }),
    async tick(place: number) {
      editing.send()
      const outcome = await page.change({
        work: `tick ${place}`,
        write(now) {
          // The step is ticked in any case. A disputed remark stays out until the user has chosen.
          const sent = editing.disputes(now) ? {} : edits
          const ticked = withTick(now, place, steps[place]!)
          return ticked && saveOperateBill({ ...ticked, ...sent })
        },
        isMade: now => now.operationStepList?.[place]?.isDone === true,
      })
      // The user may have gone on writing: the remark stays until it is stored.
      const saved = page.latest()
      const isStored = saved && holdsEdits(operationPaper, saved, editing.latest())
      if (outcome === 'done' && isStored) editing.close()
    },
    finish: () =>
      end({
        work: 'finish',
        write: now =>
          now.status === OPEN && isAllDone(now) && isAsRead(now)
            ? finishOperateBill({ ...now, ...edits })
            : undefined,
        isMade: now => now.status === FINISHED,
      }),
    reject: () =>
      end({
        work: 'reject',
        write: now =>
          now.status === OPEN && isAsRead(now)
            ? rejectOperateBill({ ...now, ...edits })
            : undefined,
        isMade: now => now.status === VOIDED,
      }),
  }
}
