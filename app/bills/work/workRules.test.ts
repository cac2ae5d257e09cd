/*
 * Checks the rules of a work bill on plain objects, without a screen or a store: the order of its
 * times, the completing and writing of steps, the choice of a place, and the entries that somebody
 * else's change overtakes. Most tests compute edits from a bill, lay them over it with `withEdits`
 * and look at the result. The last two collect entries with `enter` first and then compare them
 * with a bill that has changed meanwhile.
 */
import type { SafetyMeasureItem, WorkBill } from '@/app/bills/data/workBill'
import { overtaken, withEntry, type Entered } from '@/app/bills/data/enteredWork'
import { wrongTime } from './orderTimes'
import { groupDone, groupsOf, stepsOf, stepText, withCircuits, withNewStep } from './safetyMeasures'
import type { BillValues } from './jobBillKeys'
import { workPaper } from './workEditor'
import { withEdits, type Edits } from './workEdits'
import { placeEdits, substationEdits } from './workPlaces'

/**
 * The minute is not padded, so it needs two digits to give a well-formed time.
 */
const at = (minute: number) => `2026-03-05 08:${minute}`
const TIMES: Edits = {
  'safetyMeasure.safetyAcceptTime': at(10),
  '7.key1': at(11),
  '8.key3': at(12),
  planEndTime: at(30),
  '9.key1': at(31),
  '10.key1': at(13),
}

test.each<[string, Edits, string | undefined]>([
  ['in order', {}, undefined],
  ['begun when it was received', { '7.key1': at(10) }, '许可开始时间不能早于等于收到工作票的时间'],
  ['changed too early', { '8.key3': at(11) }, '工作负责人变更时间不能早于等于许可开始时间'],
  ['extended by nothing', { '9.key1': at(30) }, '工作票延期时间不能早于等于结束时间'],
  ['ended before the change', { '10.key1': at(12) }, '工作终结时间不能早于等于工作负责人变更时间'],
  ['never changed', { '8.key3': '', '10.key1': at(11) }, '工作终结时间不能早于等于许可开始时间'],
  ['not begun', { '7.key1': '', '8.key3': '' }, undefined],
])('times that are %s', (_, edits, text) => {
  // A row replaces only the times it names. "Changed too early" moves 8.key3 from 08:12 to 08:11,
  // the minute of 7.key1, and equal times already count as wrong. An empty time is passed over:
  // without a change, the end at 08:11 is measured against the beginning at 08:11.
  expect(wrongTime(withEdits({}, { ...TIMES, ...edits }))).toBe(text)
})

const circuit = (id: number) => ({ id, name: `${id}#`, serialNumber: `AH${id}` })
const step = (stepGroup: string, operateStatus?: number): SafetyMeasureItem => ({
  orderNumber: 1,
  stepGroup,
  action: '断开',
  content: '断路器',
  operateStatus,
  circuitHierarchyName: [circuit(4)],
})
const withSteps = (...safetyMeasureItems: SafetyMeasureItem[]): WorkBill => ({
  id: 7,
  circuitHierarchyName: [circuit(4)],
  safetyMeasure: { safetyMeasureItems },
})

test('groups are completed in their order, and after the switching', () => {
  const bill = withSteps(step('A', 2), step('B'), step('B'), step('A'))
  // Only neighbouring steps form a group. A, B, B, A makes three groups, beginning at 0, 1 and 3;
  // the second A does not join the first.
  expect(groupsOf(stepsOf(bill)).map(({ from, progress }) => [from, progress])).toEqual([
    [0, 'done'],
    [1, 'next'],
    [3, 'waiting'],
  ])
  // A group is named by the index of its first step, and the answer holds its two steps alone, not
  // all four.
  expect(groupDone(bill, 1)?.map(({ operateStatus }) => operateStatus)).toEqual([2, 2])
  // Undefined means that the group cannot be completed now: the one at 0 is done already, the one
  // at 3 still waits for the one at 1.
  expect(groupDone(bill, 0)).toBeUndefined()
  expect(groupDone(bill, 3)).toBeUndefined()
  // The same group that could be completed above is held back by an operation with status 1.
  expect(groupDone({ ...bill, workTicketOperationList: [{ status: 1 }] }, 1)).toBeUndefined()
})

test('a circuit comes to every step and leaves it again, and a new step has its place', () => {
  const bill = withSteps(step('A'), step('B'))
  const added = withEdits(bill, withCircuits(bill, [circuit(4), circuit(5)], false, circuit(5)))
  expect(stepText(stepsOf(added)[1]!, 1)).toBe('1.断开4#(AH4)、5#(AH5)断路器')
  // Computed from `added`, not from `bill`, whose steps do not have circuit 5 yet.
  const removed = withEdits(added, withCircuits(added, [circuit(5)], true, circuit(4)))
  expect(removed.circuitHierarchyId).toEqual([5])
  expect(stepsOf(removed)[0]?.circuitHierarchyId).toEqual([5])

  const written = { action: '检查', content: '', circuits: [] }
  // Both steps of the bill carry the number 1, so the result 1, 2, 3 shows that the whole list is
  // numbered anew after the insertion at index 1.
  const steps = withNewStep(stepsOf(bill), 1, 'A', written)
  expect(steps.map(({ orderNumber, stepGroup }) => [orderNumber, stepGroup])).toEqual([
    [1, 'A'],
    [2, 'A'],
    [3, 'B'],
  ])
})

test('another place begins with no circuits and no steps; the same one keeps them', () => {
  const bill = {
    ...withSteps(step('A')),
    acceptSubstationHierarchyId: 1,
    workPlaceName: 'Room',
    workPlaceId: 2,
  }
  // One step means that the edits left the steps alone, none that they cleared them.
  const kept = (edits: Edits) => stepsOf(withEdits(bill, edits)).length
  expect(kept(placeEdits(bill, 'Room', 2))).toBe(1)
  expect(kept(placeEdits(bill, 'Hall', 3))).toBe(0)
  expect(kept(placeEdits(bill, 'Room'))).toBe(0)
  expect(kept(substationEdits(bill, { id: 1, name: 'North' }))).toBe(1)
  // The old room belongs to the old substation, so its name and id go together with the circuits.
  const moved = withEdits(bill, substationEdits(bill, { id: 9, name: 'South' }))
  expect(moved).toMatchObject({ workPlaceName: '', workPlaceId: '', circuitHierarchyId: [] })
})

/**
 * Makes the entries one after another, beginning with nothing entered. All of them are made
 * against the same `seen` bill, however much has been entered before.
 */
const enter = (seen: WorkBill, ...entries: readonly Edits[]) =>
  entries.reduce(
    (entered: Entered<BillValues>, edits) => withEntry(workPaper, entered, seen, edits),
    { edits: {}, known: {} },
  )

test('what somebody else has entered since is no one’s to overwrite', () => {
  const seen: WorkBill = { id: 7, workTicketOrderItems: [] }
  const mine: Edits = { '7.key2': 'my signature', '2.key1': ['Lu', 'Tang'], content: 'rain' }
  const lostIn = (theirs: Edits) => overtaken(workPaper, enter(seen, mine), withEdits(seen, theirs))
  // Only 7.key2 was entered on both sides. 7.key3 is theirs alone, so nothing of mine is lost
  // there.
  expect(lostIn({ '7.key2': 'their signature', '7.key3': 'another' })).toEqual(['7.key2'])
  expect(lostIn({ '1.key1': 'Lu', '7.key3': 'another' })).toEqual([])
  // A signature confirms the time above it.
  expect(lostIn({ '7.key1': at(11) })).toEqual(['7.key2'])
  // The service has the names as one text.
  expect(lostIn({ ...mine, '2.key1': 'Lu、Tang' })).toEqual([])
})

test('a circuit is not changed below steps that somebody else has written', () => {
  const seen = withSteps(step('A'), step('B'))
  const mine = enter(
    seen,
    withCircuits(seen, [circuit(5)], true, circuit(4)),
    { content: 'rain' },
    { 'safetyMeasure.safetyWorkUserSign': 'mine' },
  )
  const [first, second] = stepsOf(seen)
  // One changed text in the first step is enough to overtake the circuit edits, which rewrite the
  // steps.
  const theirs = withSteps({ ...first!, content: '隔离开关' }, second!)
  expect(overtaken(workPaper, mine, theirs)).not.toContain('content')
  // The count is one less than all entries: `content` alone survives, and the signature is lost
  // with the steps.
  expect(overtaken(workPaper, mine, theirs)).toHaveLength(Object.keys(mine.edits).length - 1)
  // Ticking a step changes none of the texts.
  expect(overtaken(workPaper, mine, withSteps(step('A', 2), step('B')))).toEqual([])
})
