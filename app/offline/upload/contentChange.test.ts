import type { QueuedOperation } from '../queuedOperation'
import { WORK_ORDER } from '../recordForms'
import { remainingWork } from './remainingWork'

const form = (...results: readonly unknown[]) => ({
  Status: 2,
  Summary: '',
  InspectionContent: [
    { MainItems: results.map((Result, Id) => ({ Id, SubItems: [{ Result, Comment: null }] })) },
  ],
})
const item = (Id: number, Result: unknown) => ({ Id, SubItems: [{ Result }] })

let lastId = 0
const row = (change: object, sent = false) =>
  ({
    id: (lastId += 1),
    operation_type: 2,
    new_status: '',
    new_content: JSON.stringify(change),
    sent: sent ? '{"before":[]}' : null,
  }) as QueuedOperation

const left = (rows: readonly QueuedOperation[], ticket: object) =>
  remainingWork(WORK_ORDER, rows, ticket as never).rows.map(one => JSON.parse(one.new_content!))

test('what an inspection has already is not sent again, however the service writes it', () => {
  const sent = row({ update: [item(0, 12), item(1, false)], summary: '' }, true)
  expect(left([sent], form('12', 'false'))).toEqual([])
  expect(left([sent], form('12', null))).toHaveLength(1)
  expect(left([row({ summary: 'Dry' })], form())).toHaveLength(1)
})

test('an earlier reading does not come back over a later one', () => {
  const rows = [
    row({ update: [item(0, 1), item(1, 1)], summary: 'Dry' }, true),
    row({ update: [item(0, 2)] }),
  ]
  const joined = { update: [item(0, 2), item(1, 1)], summary: 'Dry' }
  expect(left(rows, form(null, null))).toEqual([joined])
  expect(left(rows, { ...form(1, 1), Summary: 'Dry' })).toEqual([{ update: [item(0, 2)] }])
  expect(left(rows, { ...form(2, 1), Summary: 'Dry' })).toEqual([])
})

test('a second signature is sent after the first has arrived', () => {
  const signature = (content: string, sent: string | null) =>
    ({ id: (lastId += 1), operation_type: 7, new_status: '', new_content: content, sent }) as never
  const rows = [signature('first', '{"before":["old"]}'), signature('second', null)]
  const { rows: after } = remainingWork(WORK_ORDER, rows, { Status: 2, SignFilePath: 'new' })
  expect(after.map(one => one.new_content)).toEqual(['second'])
})

test('of a main item, only the checks that were entered here go over what others have entered', () => {
  const checks = (...results: readonly unknown[]) => ({
    Id: 1,
    SubItems: results.map(Result => ({ Result })),
  })
  const order = (item: object) => ({ Status: 2, InspectionContent: [{ MainItems: [item] }] })
  const first = row({ update: [checks('398', null, null)], entered: ['1.0'] }, true)
  const second = row({ update: [checks(null, null, '0.95')], entered: ['1.2'] })
  const sent = { update: [checks('398', '500', '0.95')], entered: ['1.0', '1.2'] }
  expect(left([first, second], order(checks('380', '500', null)))).toEqual([sent])
  expect(left([first, second], order(checks(398, '500', '0.950')))).toEqual([])

  // An earlier version has named none: all that it knew counts.
  const unnamed = row({ update: [checks('1', '2', null)] })
  const joined = left([unnamed, second], order(checks(null, '500', null)))
  expect(joined).toMatchObject([{ update: [checks('1', '2', '0.95')] }])
})
