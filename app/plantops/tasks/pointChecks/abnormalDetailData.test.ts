/*
 * Tests how the sections of an abnormal check are filled, and how its records pass through them
 * into the body that saves them. The functions change the sections they get, so each case starts
 * from a fresh `InitialAbnormalData()`.
 */
import {
  addRecordToDataInfo,
  configAbnormalDataInfo,
  configAbnormalRecord,
  configAbnormalRecordsParams,
  hasEditingRecord,
  hasEmptyRecord,
  InitialAbnormalData,
} from './abnormalDetailData'

// Adding needs both an executor and an unfinished check. The result text falls back to a prompt
// where adding is allowed, and to a dash elsewhere.
test.each<[string, object, number, boolean, string]>([
  ['an executor', { executorIds: [5] }, 5, true, '请选择'],
  ['with a result', { executorIds: [5], executeResult: '误报' }, 5, true, '误报'],
  ['of a finished check', { executorIds: [5], status: '已完成' }, 5, false, '-'],
  ['somebody else', { executorIds: null }, 5, false, '-'],
])('%s', (_, check, userId, showAdd, taskResult) => {
  const form = configAbnormalDataInfo(check, InitialAbnormalData(), userId, '陈杰')
  expect(form[1]).toMatchObject({ showAdd, taskResult })
  expect(form[0]).toMatchObject({ dataObj: { 2: { content: '-' }, 3: { content: '陈杰' } } })
})

test('a new record gets the next number, and is saved together with the others', () => {
  const check = { executorIds: [5], taskId: 9 }
  const form = configAbnormalRecord(check, [{ id: 1, code: null }], InitialAbnormalData(), 5)
  expect([hasEditingRecord(form), hasEmptyRecord(form)]).toEqual([false, false])
  // The returned array is not needed, as the row is pushed into the records that `form` already
  // holds. The count comes as text: '1' leads to code '2'.
  addRecordToDataInfo(form, 9, '1')
  expect([hasEditingRecord(form), hasEmptyRecord(form)]).toEqual([true, true])
  expect(configAbnormalRecordsParams(form, check)).toMatchObject({
    taskId: 9,
    list: [
      { id: 1, code: '-' },
      { id: '', taskId: 9, code: '2', comment: '' },
    ],
  })
})
