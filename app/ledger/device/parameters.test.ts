/*
 * Checks how values are written, how aging is worked out, and how groups and maintenance data are
 * put together from several requests. The requests are answered by hand and by name, so each test
 * decides which part succeeds or fails.
 */
import { askGroups, KIND, valueText } from './parameters'
import { agingOf, askRuntime } from './runtime'
import { requestsByHand } from '@/app/core/testing/requestsByHand'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

test.each<[unknown, string | null, string]>([
  [0, 'A', '0A'],
  [1.234, 'kV', '1.23kV'],
  ['12', '', '12'],
  ['合闸', null, '合闸'],
  [null, 'A', '-'],
  ['', 'A', '-'],
])('a value of %p with the unit %p reads "%s"', (value, unit, text) => {
  expect(valueText(value as number, unit)).toBe(text)
})

// Aging is divided by state, 3 / 4 = 0.75. A state of 0 gives undefined, not Infinity, and a
// number sent as text is not taken.
test.each([
  [{ aging: 3, state: 4 }, 0.75],
  [{ aging: 0, state: 4 }, 0],
  [{ aging: 3, state: 0 }, undefined],
  [{ aging: '3', state: 4 }, undefined],
  [null, undefined],
])('%j has aged by %p', (record, aging) => {
  expect(agingOf(record)).toBe(aging)
})

const ITEM = { name: 'Ia', tagId: 7 }

test('parameters without groups stand in one; where all groups are hidden, none shows', async () => {
  const service = requestsByHand()
  const groups = askGroups(1, KIND.live)
  await service.answer('findGroups', [])
  await service.answer('getDeviceConfigByHierarchy', [ITEM])
  expect(await groups).toEqual([{ title: 'Default Grouping', items: [ITEM] }])

  // One answer is enough here: groups exist, so the ungrouped parameters are not asked for
  // although nothing is left to show.
  const hidden = askGroups(1, KIND.live)
  await service.answer('findGroups', [{ groupName: 'Test', displayType: 0 }])
  expect(await hidden).toEqual([])
})

test('a part of the maintenance data that fails leaves the others, and says so', async () => {
  const service = requestsByHand()
  const answerAll = async (protection: readonly object[]) => {
    await service.answer('getParameterConfigAndValue', protection)
    await service.fail('getAgingData')
    await service.answer('findGroups', [{ groupName: 'Test', displayType: 0 }])
  }
  const partial = askRuntime(1)
  await answerAll([ITEM])
  // The aging that failed is undefined, which toEqual treats like a missing key.
  expect(await partial).toEqual({ protection: [ITEM], groups: [], isPartial: true })

  const failed = askRuntime(1)
  // The promise may reject before the expectation below is attached; this handler keeps that from
  // counting as an unhandled rejection.
  failed.catch(() => {})
  await answerAll([])
  await expect(failed).rejects.toThrow('lost')
})
