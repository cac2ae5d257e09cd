import type { ApiCallAction } from '@/app/core/common/actions'
import type { BillChange, BillKind, Outcome } from './changeBill'
import type { CommandBill } from './billRecords'
import { createBill } from './createBill'

const MADE: CommandBill = { id: 7, powerOffReason: 'repair' }
const PRESENT: CommandBill = { id: 7, powerOffReason: 'test' }

const kind = {
  held: () => ({ '7': { id: 7, status: 'ready', record: PRESENT } }),
} as unknown as BillKind<CommandBill>
const call = { types: ['ASKED', 'ANSWERED', 'FAILED'] } as unknown as ApiCallAction
const change: BillChange<CommandBill> = {
  work: 'new',
  write: () => undefined,
  isMade: bill => bill.powerOffReason === 'test',
}
const TRIES = { isResumed: false, untilStored: async () => {} }

test('a page goes on with its new bill until an earlier try holds the present words', async () => {
  const outcomes: Outcome[] = ['failed', 'done']
  const shown: unknown[] = []
  const dispatch = jest.fn(action => {
    // The change of a bill that is there is a step of its own.
    if (typeof action === 'function') return Promise.resolve(outcomes.shift())
    shown.push(action.response)
  })
  const look = async () => ({ made: MADE, isDue: true })
  const save = () =>
    createBill(
      kind,
      'page',
      { call, look, ...TRIES },
      change,
      new Set(),
    )(dispatch as never, () => ({}))

  expect([await save(), shown]).toEqual(['failed', []])
  expect([await save(), shown]).toEqual(['done', [PRESENT]])
})

test('a bill that is always due is sent without a look before, and never twice', async () => {
  const held: Record<string, object> = {}
  const sent: unknown[] = []
  const dispatch = async (action: unknown) => {
    // It had arrived already, and the change of its words is lost.
    if (typeof action === 'function') return 'failed'
    const { find } = action as { readonly find: () => Promise<unknown> }
    sent.push(action)
    held['page made'] = { record: await find() }
    return true
  }
  const look = jest.fn(async () => ({ made: MADE, isDue: true }))
  const creation = { call, look, isAlwaysDue: true, ...TRIES }
  const save = createBill(
    { ...kind, held: () => held as never },
    'page',
    creation,
    change,
    new Set(),
  )
  for (const _ of [1, 2]) expect(await save(dispatch as never, () => ({}))).toBe('failed')
  expect([sent.length, look.mock.calls.length]).toEqual([1, 1])
})
