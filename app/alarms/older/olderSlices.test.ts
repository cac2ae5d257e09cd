import { testRun } from '@/app/core/testing/testRun'
import { criteriaIn, filterSlice } from './filter/filterSlice'
import { openedAlarm } from './openedAlarmSlice'
import {
  applyFilter,
  filterChanged,
  filterClosed,
  loadAlarm,
  loadAlarmBuildings,
  loadAlarmById,
  loadAlarmCode,
  resetFilter,
} from './olderRequests'
import { searchSlice } from './searchSlice'

const NO_RIGHT = { Error: '040001307022' }

test('an alarm opens from either service, and a failure says why there is none', () => {
  const run = testRun(openedAlarm.slice)
  const older = { Code: '故障跳闸', AlarmTime: '2026-03-02T08:00:00' }
  expect(run.ask(loadAlarmById(7)).answer({ Result: older })).toMatchObject({
    id: 7,
    record: older,
  })
  const newer = { id: 8, typeName: '越上限', alarmTime: 1_700_000_000 }
  expect(run.ask(loadAlarmById(8)).answer(newer).record?.Code).toBe('越上限')
  const late = run.ask(loadAlarmById(8))
  expect(run.ask(loadAlarmById(9)).answer(null).record).toBeUndefined()
  expect(late.answer(newer).id).toBe(9)
  expect(run.ask(loadAlarmById(9)).fail({ Error: '050001213109' })).toMatch('已被删除')
})

test('the filter asks for what was applied, also when its codes come later', () => {
  const run = testRun(filterSlice)
  run.send(filterChanged({ start: new Date(2026, 2, 2), levels: [1, 0], categories: [0, 6] }))
  run.send(applyFilter())
  run.send(resetFilter())
  expect(run.send(filterClosed()).form.levels).toEqual([1, 0])
  expect(criteriaIn(run.state()).AlarmCode).toBe('')

  const codes = { 故障跳闸: 11, 长延时脱扣: 12, 越上限: 13 }
  run.ask(loadAlarmCode()).answer(Object.entries(codes).map(([Type, Code]) => ({ Type, Code })))
  const asked = { StartTime: '2026-03-02', EndTime: null, Level: [2, 3], AlarmCode: '11,13' }
  expect(criteriaIn(run.state())).toMatchObject(asked)
  expect(run.ask(loadAlarmBuildings()).fail(NO_RIGHT)).toBeNull()
})

test('the pages of a search, in sections', () => {
  const run = testRun(searchSlice)
  const page = (CurrentPage: number) =>
    run.ask(loadAlarm({ ...criteriaIn(testRun(filterSlice).state()), CurrentPage }))
  const over = { Id: 2, SecureTime: '2026-03-02T08:00:00' }
  page(1).answer({ Items: [over, { Id: 1 }], PageCount: 2 })
  page(2).answer({ Items: [{ Id: 1, SecureTime: over.SecureTime }, { Id: 3 }], PageCount: 2 })
  const ids = run.state().sections.map(({ title, data }) => [title, ...data.map(({ Id }) => Id)])
  expect(ids).toEqual([
    ['未解除', 3],
    ['已解除', 2, 1],
  ])
  expect(page(1).answer({ Items: null }).sections).toEqual([])
})
