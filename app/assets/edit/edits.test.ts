/*
 * Checks that editsIn returns only the fields that differ from the start, and that a change to
 * `model` brings the unchanged `type` along.
 */
import { editsIn } from './edits'

const START = { name: 'AA1', day: null as string | null, type: '低压柜', model: 'MNS' }

test.each([
  ['nothing', {}, {}],
  ['a field alone', { day: '2026-01-02' }, { day: '2026-01-02' }],
  ['a value and back', { name: 'AA1' }, {}],
  ['one of those that belong together', { model: 'GCS' }, { type: '低压柜', model: 'GCS' }],
])('of %s, what was changed is saved, and what belongs to it', (_, news, edits) => {
  expect(editsIn({ ...START, ...news }, START, ['type', 'model'])).toEqual(edits)
})
