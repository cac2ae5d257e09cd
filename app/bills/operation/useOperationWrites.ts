import { FINISHED, OPEN, VOIDED, type OperationBill } from '@/app/bills/data/billRecords'
import { holds, type BillChange } from '@/app/bills/data/changeBill'
import {
  beginOperateBill,
  finishOperateBill,
  rejectOperateBill,
  saveOperateBill,
} from '@/app/bills/data/operationRequests'
import { askForResult } from '@/app/bills/shared/askForResult'
import type { BillPage } from '@/app/bills/shared/useBill'
import { sayWhy } from '@/app/bills/shared/warnings'
import { findNewOperation } from './findNewOperation'
import {
  awaitsResult,
  canBeEdited,
  isAllDone,
  isSigned,
  isWrittenOut,
  numbered,
  withTick,
} from './operationRules'

type Options = {
  readonly page: BillPage<OperationBill>
  /** The bill with what the user has changed in it, and that alone. */
  readonly shown: OperationBill
  readonly changes: Partial<OperationBill>
  readonly openCommandBill: () => void
  /** The changes are with the service, or can't get there any more. */
  readonly onWritten: () => void
}

/** Everything that a user can do to an operation bill. */
export function useOperationWrites({ page, shown, changes, openCommandBill, onWritten }: Options) {
  const { operationStepList: steps = [] } = shown

  const change = async (made: BillChange<OperationBill>) => {
    const outcome = await page.change(made)
    if (outcome !== 'failed') onWritten()
    return outcome === 'done'
  }

  const end = async (made: BillChange<OperationBill>) => {
    if (!isSigned(shown)) return sayWhy('请完成签字后重试')
    if (!(await change(made))) return
    const bill = page.latest()
    if (!bill || !awaitsResult(bill)) return
    const title = bill.status === FINISHED ? '已完成' : '已作废'
    askForResult(title, bill.commandTicketType, openCommandBill)
  }

  return {
    async save() {
      if (!isWrittenOut(steps)) return sayWhy('请填写完整操作项目')
      const written = changes.operationStepList
        ? { ...changes, operationStepList: numbered(steps) }
        : changes
      if (shown.id !== undefined) {
        await change({
          write: now => (canBeEdited(now) ? saveOperateBill({ ...now, ...written }) : undefined),
          isMade: holds(written),
        })
        return
      }
      const bill = { ...shown, ...written }
      const call = { ...saveOperateBill(bill), find: findNewOperation(bill) }
      if ((await page.create(call)) === 'done') onWritten()
    },
    begin: () =>
      change({
        write: now => (canBeEdited(now) ? beginOperateBill(now) : undefined),
        isMade: bill => Boolean(bill.operationBeginTime),
      }),
    tick: (place: number) =>
      change({
        write(now) {
          const ticked = withTick(now, place, steps[place]!)
          return ticked && saveOperateBill({ ...ticked, ...changes })
        },
        isMade: bill => bill.operationStepList?.[place]?.isDone === true,
      }),
    finish: () =>
      end({
        write: now =>
          now.status === OPEN && isAllDone(now)
            ? finishOperateBill({ ...now, ...changes })
            : undefined,
        isMade: bill => bill.status === FINISHED,
      }),
    reject: () =>
      end({
        write: now => (now.status === OPEN ? rejectOperateBill({ ...now, ...changes }) : undefined),
        isMade: bill => bill.status === VOIDED,
      }),
  }
}
