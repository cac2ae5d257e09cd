import { testRun } from '@/app/core/testing/testRun'
import { criteriaOf, EMPTY_FORM } from './filter/criteria'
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
  const known = Object.entries(codes).map(([Type, Code]) => ({ Type, Code }))
  run.ask(loadAlarmCode()).answer([null, ...known])
  const asked = { StartTime: '2026-03-02', EndTime: null, Level: [2, 3], AlarmCode: '11,13' }
  expect(criteriaIn(run.state())).toMatchObject(asked)
  const plant = { Id: 1, Name: 'Plant' }
  const { buildings } = run.ask(loadAlarmBuildings()).answer([null, plant])
  expect(buildings).toEqual([{ Name: 'P', Children: [plant] }])
  expect(run.ask(loadAlarmBuildings()).fail(NO_RIGHT)).toBeNull()

  const isSecure = (...status: number[]) => criteriaOf({ ...EMPTY_FORM, status }, [], 1).IsSecure
  expect([isSecure(), isSecure(0), isSecure(1), isSecure(1, 0)]).toEqual([null, false, true, null])
})

test('the pages of a search, in sections', () => {
  const run = testRun(searchSlice)
  const page = (CurrentPage: number, StartTime: string | null = null) =>
    run.ask(loadAlarm({ ...criteriaOf(EMPTY_FORM, [], CurrentPage), StartTime }))
  const over = { Id: 2, SecureTime: '2026-03-02T08:00:00' }
  page(1).answer({ Items: [over, null, { Id: 1 }], PageCount: 2 })
  page(2).answer({ Items: [{ Id: 1, SecureTime: over.SecureTime }, { Id: 3 }], PageCount: 2 })
  const ids = run.state().sections.map(({ title, data }) => [title, ...data.map(({ Id }) => Id)])
  expect(ids).toEqual([
    ['未解除', 3],
    ['已解除', 2, 1],
  ])
  // That one day has no alarm does not say that there is none.
  const none = page(1, '2026-03-02').answer({ Items: null })
  expect(none).toMatchObject({ sections: [], isContrainUnresolvedAlarm: true })
  expect(page(1).answer({ Items: null }).isContrainUnresolvedAlarm).toBe(false)
})
