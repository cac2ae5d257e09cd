import { STATE } from '@/modules/ticket-kit/records/codes'
import {
  dueEdits,
  editCheck,
  editsSince,
  enter,
  holdsEdits,
  readDraft,
  withEdits,
} from './jobEdits'

const meter = (name: string, result?: string) => ({ name, valueType: 2, result })
const loaded = {
  id: 7,
  unknown: 'kept',
  mainItems: [
    { id: 71, subItems: [meter('U', '1'), meter('I')] },
    { id: 72, subItems: null },
  ],
}

test('entries lie over the job that is loaded, also where others have filled in the rest', () => {
  const edits = editCheck(editCheck({}, 0, 1, { result: '3' }), 0, 1, { comment: 'Warm' })
  const job = withEdits(loaded, edits)
  const subItems = [meter('U', '1'), { ...meter('I', '3'), comment: 'Warm' }]
  expect(job).toEqual({ ...loaded, mainItems: [{ id: 71, subItems }, loaded.mainItems[1]] })
  expect(job.mainItems![0]!.subItems![0]).toBe(loaded.mainItems[0]!.subItems![0])
})

test('a save forgets what it has sent, and not what was entered meanwhile', () => {
  const sent = { '0.0': { result: '5' }, '0.1': { result: '6' } }
  expect(editsSince(sent, editCheck(sent, 0, 1, { result: '7' }))).toEqual({
    '0.1': { result: '7' },
  })
})

test('readings that an earlier version has kept are still there', () => {
  const edits = { '0.0': { result: '5' } }
  expect([readDraft(edits), readDraft({ edits })]).toEqual([{ edits }, { edits }])
})

const picture = { pictureId: 'k' }
test.each([
  [{ result: true, pictures: [picture] }, true],
  [{ result: true, comment: 'Warm' }, false],
  [{ result: false }, false],
  [{ pictures: [] }, false],
])('the service shows %j: %s', (edit, isHeld) => {
  const held = { result: 'true', pictures: [{ ...picture, fileName: 'a.jpg' }] }
  const job = { id: 7, mainItems: [{ id: 71, subItems: [held] }] }
  expect(holdsEdits(job, { '0.0': edit })).toBe(isHeld)
})

const { inProgress, submitted, completed, rejected } = STATE
test.each<[string, number, [u?: string, i?: string], string[]]>([
  ['others have saved the same before', inProgress, ['8', '9'], ['0.0', '0.1']],
  ['others have handed it in', submitted, ['1'], []],
  ['it was approved', completed, ['1'], []],
  ['it came back without them', rejected, ['1'], ['0.0', '0.1']],
  ['it came back, and others had filled in one of them', rejected, ['1', '9'], ['0.0']],
  ['it came back with them, since their save had arrived', rejected, ['2', '3'], ['0.0', '0.1']],
])('readings still count: %s', (_, ticketState, [u, i], places) => {
  const ticketWith = (state: number, jobFlow: typeof loaded) => ({
    id: '7',
    ticketState: state,
    extensionProperties: { jobFlow },
  })
  const before = ticketWith(inProgress, loaded)
  const draft = enter({ edits: {} }, before, 0, 0, { result: '2' })
  const now = { ...loaded, mainItems: [{ id: 71, subItems: [meter('U', u), meter('I', i)] }] }
  const both = enter(draft, before, 0, 1, { result: '3' })
  const due = dueEdits(ticketWith(ticketState, now as typeof loaded), both)
  expect(Object.keys(due)).toEqual(places)
})
