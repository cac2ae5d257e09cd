/*
 * Follows a work bill through its life and checks which state it shows, which actions and buttons
 * it offers, and when it may be saved. The sample edits build on one another, from a received bill
 * to one that has passed, and are laid over the same saved bill. Most cases are seen with the
 * rights of an executor, some with those of an issuer, as the same bill can differ between the
 * two.
 */
import type { SafetyMeasureItem, WorkBill } from '@/app/bills/data/workBill'
import { getBillPermissions } from '@/app/core/session/billPermissions'
import { actionsOf, buttonsOf, stateOf, type OpenState } from './jobBillStates'
import { withEdits, type Edits } from './workEdits'

const { job: ISSUER } = getBillPermissions(['7108'])
const { job: EXECUTOR } = getBillPermissions(['7110'])

/**
 * One step for each status given, numbered from 1 and each in a group of its own: steps(2, 2) has
 * the order numbers 1 and 2 in the groups '0' and '1'.
 */
const steps = (...states: (number | undefined)[]) =>
  states.map((operateStatus, index): SafetyMeasureItem => ({
    orderNumber: index + 1,
    stepGroup: `${index}`,
    action: '',
    content: '',
    operateStatus,
  }))
const SAVED: WorkBill = { id: 7, safetyMeasure: { safetyMeasureItems: steps(1, undefined) } }
const RECEIVED: Edits = { 'safetyMeasure.safetyDutyUserSign': 'a' }
/**
 * Both steps now have status 2. With one of them left undefined the executor is still offered
 * SAFE_DOING, as the partly safe case shows.
 */
const DONE: Edits = { ...RECEIVED, 'safetyMeasure.safetyMeasureItems': steps(2, 2) }
const SIGNED: Edits = { ...DONE, 'safetyMeasure.safetyPermitDutyUserSign': 'b' }
/**
 * Section 7 is complete, but the crew is left out on purpose: a case below relies on such an order
 * not being ready to save.
 */
const PERMITTED: Edits = { ...SIGNED, '7.key1': '08:30', '7.key2': 'c', '7.key3': 'd' }
/**
 * Without '8.key4', the signature for the change, so the bill waits in DUTY_WAITING_SIGN.
 */
const CHANGED: Edits = { ...PERMITTED, '8.key1': 'Lu', '8.key2': 'Yuan', '8.key3': '09:30' }
/**
 * Branches off from PERMITTED and not from CHANGED, so nobody else has taken charge here.
 */
const PASSED: Edits = { ...PERMITTED, executionResult: 2 }

// The last two texts are what the executor and the issuer get: the state, a colon, then each
// action with the state it opens. A bill without actions ends after the colon and its space, as in
// 'READ: '.
test.each<[string, Edits, string, string]>([
  ['issued', {}, 'READ: ', 'READ: 编辑 EDIT'],
  ['received', RECEIVED, 'AUTH_CHECK: 执行 SAFE_DOING', 'READ: '],
  [
    'partly safe',
    { ...RECEIVED, 'safetyMeasure.safetyMeasureItems': steps(2, undefined) },
    'AUTH_CHECK: 执行 SAFE_DOING',
    'AUTH_CHECK: ',
  ],
  ['safe', DONE, 'READ: ', 'READ: '],
  ['signed', SIGNED, 'READ: 编辑 ORDER_DOING', 'READ: '],
  ['permitted', PERMITTED, 'READ: 变更工作负责人 DUTY_CHANGING, 编辑 ORDER_DOING', 'READ: '],
  ['under somebody else', CHANGED, 'DUTY_WAITING_SIGN: 编辑 DUTY_SIGNING', 'DUTY_WAITING_SIGN: '],
  ['passed', PASSED, 'FINISHED: 编辑 WAITING_RECYCLE', 'FINISHED: '],
  ['returned', { ...CHANGED, completeWorkUserSign: 'e' }, 'RECYCLED: ', 'RECYCLED: '],
])('a bill that is %s', (_, edits, forExecutor, forIssuer) => {
  const bill = withEdits(SAVED, edits)
  const shown = (rights: typeof ISSUER) => {
    const state = stateOf(bill, rights)
    const actions = actionsOf(state, bill, rights, false)
    return `${state}: ${actions.map(({ label, opens }) => `${label} ${opens}`).join(', ')}`
  }
  expect([shown(EXECUTOR), shown(ISSUER)]).toEqual([forExecutor, forIssuer])
})

// The first edits are the bill as it was opened, the second the same bill after someone else's
// work. An order opened on SIGNED stays open, but has to give way once the bill is PASSED.
test.each<[OpenState, Edits, Edits]>([
  ['EDIT', {}, RECEIVED],
  ['SAFE_DOING', RECEIVED, DONE],
  ['ORDER_DOING', SIGNED, PASSED],
  ['DUTY_CHANGING', PERMITTED, CHANGED],
  ['DUTY_SIGNING', CHANGED, { ...CHANGED, '8.key4': 'f' }],
  ['WAITING_RECYCLE', PASSED, { ...PASSED, completeWorkUserSign: 'e' }],
])('%s lasts until somebody else takes the bill further', (opened, before, after) => {
  expect(stateOf(withEdits(SAVED, before), EXECUTOR, opened)).toBe(opened)
  expect(stateOf(withEdits(SAVED, after), EXECUTOR, opened)).not.toBe(opened)
})

test.each<[string, OpenState, Edits, boolean]>([
  ['an order without a change', 'ORDER_DOING', SIGNED, false],
  ['a crew alone', 'ORDER_DOING', { ...SIGNED, '2.key1': ['Lu'] }, true],
  ['a permit without a crew', 'ORDER_DOING', PERMITTED, false],
  ['a change of the person in charge', 'DUTY_CHANGING', CHANGED, true],
  ['one without its time', 'DUTY_CHANGING', { ...CHANGED, '8.key3': '' }, false],
  ['one that is not signed', 'DUTY_SIGNING', CHANGED, false],
])('%s', (_, state, edits, mayBeSaved) => {
  // Compares the object itself and not its contents: only the first case passes SIGNED as it is,
  // so the others count as changed.
  const hasChanges = edits !== SIGNED
  const [save] = actionsOf(state, withEdits(SAVED, edits), EXECUTOR, hasChanges)
  expect(save).toEqual({ label: '保存', isDisabled: !mayBeSaved })
})

test('a bill is issued whole: with steps, and signed', () => {
  // The steps come from SAVED; the rest of what issuing needs is filled in here. Each check below
  // then empties a single part, so a failure points at that part.
  const whole = withEdits(SAVED, {
    acceptSubstationHierarchyName: 'North',
    workContent: 'cleaning',
    workPlaceName: 'Room 1',
    planStartTime: '08:30',
    planEndTime: '09:30',
    circuitHierarchyName: [{ name: 'AH4' }],
    'safetyMeasure.safetyWorkUserSign': 'a',
  })
  const isDisabled = (edits: Edits) =>
    actionsOf('EDIT', withEdits(whole, edits), ISSUER, true)[0]?.isDisabled
  expect(isDisabled({})).toBe(false)
  expect(isDisabled({ circuitHierarchyName: [] })).toBe(true)
  expect(isDisabled({ 'safetyMeasure.safetyMeasureItems': [] })).toBe(true)
  expect(isDisabled({ 'safetyMeasure.safetyWorkUserSign': '' })).toBe(true)
})

// The columns are the edits, the codes of the user's rights, and the titles expected in that
// order.
test.each<[string, Edits, string[], string[]]>([
  [
    'linked and received',
    { ...RECEIVED, commandTicketId: 5 },
    ['7101', '7104'],
    ['查看命令票', '生成操作票'],
  ],
  ['received, for a reader', { ...RECEIVED, commandTicketId: 5 }, ['7101'], ['查看命令票']],
  ['for nobody who reads commands', { ...RECEIVED, commandTicketId: 5 }, ['7104'], []],
  [
    'being switched for',
    {
      commandTicketId: 5,
      workTicketOperationList: [
        { id: 8, status: 1 },
        { id: 9, status: 2 },
      ],
    },
    ['7101', '7103'],
    ['查看命令票', '查看操作票'],
  ],
  ['not linked', {}, ['7101', '7110'], ['关联命令票']],
  ['not linked, for a reader', {}, ['7101'], []],
  ['permitted', { ...SIGNED, commandTicketId: 5 }, ['7101', '7104'], ['查看命令票']],
])('the buttons of a bill that is %s', (_, edits, codes, titles) => {
  // One circuit left to switch on is enough for an operation bill to be offered, even with none to
  // switch off.
  const free = { powerDown: [], powerUp: [{ name: 'AH4' }] }
  const bill = withEdits(SAVED, edits)
  // The buttons get the whole set of rights, as they also concern other kinds of bills; states and
  // actions above get the job part alone.
  const rights = getBillPermissions(codes)
  expect(buttonsOf('READ', bill, rights, free).map(({ title }) => title)).toEqual(titles)
  // A bill without an id has no buttons, whatever the rights and links of the case.
  expect(buttonsOf('EDIT', { ...bill, id: undefined }, rights)).toEqual([])
})
