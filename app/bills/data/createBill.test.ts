import type { ApiCallAction } from '@/app/core/common/actions'
import type { BillChange, BillKind, Outcome } from './changeBill'
import type { CommandBill } from './billRecords'
import { createBill } from './createBill'

const MADE: CommandBill = { id: 7, powerOffReason: 'repair' }
const PRESENT: CommandBill = { id: 7, powerOffReason: 'test' }

test('a page goes on with its new bill until an earlier try holds the present words', async () => {
  const outcomes: Outcome[] = ['failed', 'done']
  const shown: unknown[] = []
  const dispatch = jest.fn(action => {
    // The change of a bill that is there is a step of its own.
    if (typeof action === 'function') return Promise.resolve(outcomes.shift())
    shown.push(action.response)
  })
  const kind = {
    held: () => ({ '7': { id: 7, status: 'ready', record: PRESENT } }),
  } as unknown as BillKind<CommandBill>
  const call = { types: ['ASKED', 'ANSWERED', 'FAILED'] } as unknown as ApiCallAction
  const change: BillChange<CommandBill> = {
    work: 'new',
    write: () => undefined,
    isMade: bill => bill.powerOffReason === 'test',
  }
  const look = async () => ({ made: MADE, isDue: true })
  const save = () =>
    createBill(
      kind,
      'page',
      { call, look, isResumed: false, untilStored: async () => {} },
      change,
      new Set(),
    )(dispatch as never, () => ({}))

  expect([await save(), shown]).toEqual(['failed', []])
  expect([await save(), shown]).toEqual(['done', [PRESENT]])
})
