/*
 * Checks who may delete or edit an entry, and which text explains a refusal, by taking single
 * rights away from a user who has them all.
 */
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import {
  EDIT_NOT_YOURS,
  lockOf,
  LOGS,
  MESSAGES,
  objectionToDeleting,
  showsDelete,
  type Rights,
} from './threadRules'

const FREE: Rights = { userName: 'Li', mayExecute: true, canEdit: true }
/**
 * Fills the author fields of both kinds, so that the same entry serves as a log and as a message.
 */
const entry = (name: string) => ({ Id: 1, TicketId: 7, CreateUserName: name, UserName: name })

test.each<[string, Partial<Rights>, string, string | undefined, string | undefined]>([
  ['one’s own log', {}, 'Li', undefined, undefined],
  ['another’s', {}, 'Wu', LOGS.notYours, EDIT_NOT_YOURS],
  ['without the right', { mayExecute: false }, 'Li', NO_RIGHT.text, ''],
  ['of an order that rests', { canEdit: false }, 'Li', LOGS.notNow, LOGS.notNow],
])('%s', (_, rights, author, toDelete, toEdit) => {
  const now = { ...FREE, ...rights }
  expect(objectionToDeleting(LOGS, entry(author), now)).toBe(toDelete)
  // An empty text and undefined are different results: the first locks the editor without a
  // reason, the second leaves it open.
  expect(lockOf(entry(author), now)).toBe(toEdit)
  expect(showsDelete(LOGS, entry(author), now)).toBe(toDelete === undefined)
})

test('a message can be swiped open by its author alone, whatever the order does', () => {
  const resting = { ...FREE, canEdit: false }
  expect(showsDelete(MESSAGES, entry('Li'), resting)).toBe(true)
  expect(showsDelete(MESSAGES, entry('Wu'), FREE)).toBe(false)
  // The swipe opens, but deleting is still refused while the order rests.
  expect(objectionToDeleting(MESSAGES, entry('Li'), resting)).toBe(MESSAGES.notNow)
})
