/*
 * Checks when a task counts as filled and what changes in a ticket when tasks are ignored or taken
 * back. The table gives isFilled one task at a time; the longer test feeds the result of one
 * ignoreChange into the next and asks isReady after each step.
 */
import type { ServiceTaskItemInfo } from './serviceRecords'
import { ignoreChange, isFilled, isReady } from './ticketContent'

/**
 * The order of the keys matters: with a Frequency of 4 only the first two count, so the null team
 * is passed over. With 3 the same null leaves the task unfilled.
 */
const answers = (Frequency: number | null, BackupItemRatio: number | null, team = null) => ({
  MaintenanceInfo: { Frequency, BackupItemRatio, MaintenanceTeam: team },
})
const [log, settings] = [{ LocationId: 7 }, { IOvercurrent: { Value: 1 } }]

// Rows without a key run as BusSystemInfo; the settings of the two sides are looked at only under
// ConstantValueInfo.
test.each<[string, ServiceTaskItemInfo, boolean, key?: string]>([
  ['what is never maintained needs no more answers', answers(4, 1), true],
  ['what is maintained needs them all', answers(3, 1), false],
  ['nobody has said how often', answers(null, 1), false],
  ['without a finding', { MaintenanceInfo: { Frequency: 1 }, InspectionInfoList: [] }, false],
  ['with findings alone', { InspectionInfoList: [log] }, true],
  ['lists that the service leaves out', { MaintenanceInfo: null, InspectionInfoList: null }, true],
  ['one side’s settings', { HighVoltageConstantValueInfo: settings }, false, 'ConstantValueInfo'],
  [
    'both sides’ settings',
    {
      HighVoltageConstantValueInfo: settings,
      LowVoltageConstantValueInfo: settings,
      InspectionInfoList: [],
    },
    true,
    'ConstantValueInfo',
  ],
])('%s', (_, ItemInfo, isDone, key = 'BusSystemInfo') => {
  expect(isFilled(key, { ItemInfo })).toBe(isDone)
})

test('an ignored task loses what was recorded, and alone is sent', () => {
  const bus = {
    HaveComments: true,
    Own: 'stays',
    ItemInfo: { ...answers(1, 2), InspectionInfoList: [log] },
  }
  const content = {
    BusSystemInfo: bus,
    ControlSystemInfo: { ItemInfo: { InspectionInfoList: [] } },
  }
  const change = ignoreChange(content, new Set(['BusSystemInfo']))
  expect(change).toEqual({
    BusSystemInfo: {
      HaveComments: false,
      Own: 'stays',
      IsIgnored: true,
      ItemInfo: { ...answers(null, null), InspectionInfoList: [] },
    },
  })
  // The merged content still has ControlSystemInfo with an empty list, which is not filled. The
  // change alone holds just the ignored task.
  expect(isReady({ ...content, ...change })).toBe(false)
  expect(isReady(change)).toBe(true)

  // Taking the task back resets the flag and no more: its answers are still null and its list is
  // empty, so it has to be filled again.
  const back = ignoreChange(change, new Set())
  expect(back.BusSystemInfo).toMatchObject({ IsIgnored: false })
  expect(isReady(back)).toBe(false)
  expect(ignoreChange(content, new Set())).toEqual({})

  // Some answers have null in the place of a task.
  const gap = { ...change, ControlSystemInfo: null as never }
  // The null entry is passed over, and BusSystemInfo is ignored already, so nothing is left to
  // change.
  expect([isReady(gap), ignoreChange(gap, new Set(['BusSystemInfo']))]).toEqual([true, {}])
})
