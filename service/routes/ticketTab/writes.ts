/*
 * Registers the POST routes that alter a ticket: moving it through its life, writing logs, saving
 * its job flow, signing it and replaying a batch of operations. Each route for a single ticket
 * hands a small piece of work to one helper, which finds the ticket for this user and lets the
 * work alter it. Rules are kept by refusals thrown inside that work, so the reply of true is
 * reached only when nothing was refused. The batch route goes through a sync function made once at
 * registration.
 */
import { bodyOf, ID, NUMBER, TEXT } from '../../bodies'
import { storedFile } from '../../estate/storage'
import type { JobFlow } from '../../estate/tickets/jobFlow'
import { note, type SignInfo, type Ticket } from '../../estate/tickets/ticket'
import { EVENT, STATE } from '../../estate/tickets/ticketCodes'
import type { User } from '../../estate/users'
import { need, refuse, type Feature } from '../../feature'
import { answer } from '../../replies'
import { saveJob } from './job'
import { take, type Step } from './life'
import { addLog, editLog, removeLog, type LogText } from './logs'
import { FAULT, findTicket } from './rights'
import { createSync, type SyncOperation } from './sync'

const PATH = '/bff/zt/rest/ticket'
const PICTURES = { type: 'array', items: bodyOf({ key: TEXT, name: TEXT }).body } as const
const LOG = { content: TEXT, pictures: PICTURES }
/**
 * The outer list has no 3, so a batch with an operation of type 3 fails the schema. ticketLog may
 * be absent, but once sent it needs everything except its id.
 */
const OPERATION = bodyOf(
  {
    userId: NUMBER,
    userName: TEXT,
    ticketId: TEXT,
    operationTime: TEXT,
    operationType: { enum: [1, 2, 4, 5, 6] },
  },
  { ticketLog: bodyOf({ ...LOG, operationType: { enum: [1, 2, 3] } }, { id: TEXT }).body },
).body

/** What is done to a ticket, with a connection and after one. */
export const addTicketWrites: Feature = (cloud, estate) => {
  // The lookup runs first, as the argument of work, so when it throws nothing has been changed.
  // Whatever work returns is dropped.
  const change = (user: User, id: string, work: (ticket: Ticket) => void) => {
    work(findTicket(estate, user, id))
    return answer(true)
  }

  // Each name is both the end of the path and the step given to take, so a name added here opens a
  // route too.
  const steps: readonly Step[] = ['start', 'submit', 'accept', 'ignore']
  for (const step of steps) {
    cloud.post<{ Body: { id: string } }>(
      `${PATH}/${step}`,
      { schema: bodyOf({ id: TEXT }) },
      ({ body, user }) => change(user, body.id, ticket => take(ticket, user, step)),
    )
  }

  cloud.post<{ Body: LogText & { id: string } }>(
    `${PATH}/addLog`,
    { schema: bodyOf({ ...LOG, id: TEXT }) },
    ({ body, user }) => change(user, body.id, ticket => addLog(estate, ticket, user, body)),
  )
  cloud.post<{ Body: LogText & { id: string; logId: string } }>(
    `${PATH}/editLog`,
    { schema: bodyOf({ ...LOG, id: TEXT, logId: TEXT }) },
    ({ body, user }) => change(user, body.id, ticket => editLog(ticket, user, body.logId, body)),
  )
  cloud.post<{ Body: { id: string; logId: string } }>(
    `${PATH}/removeLog`,
    { schema: bodyOf({ id: TEXT, logId: TEXT }) },
    ({ body, user }) => change(user, body.id, ticket => removeLog(ticket, user, body.logId)),
  )

  cloud.post<{ Body: JobFlow & { ticketId: string } }>(
    `${PATH}/updateTicketJobFlow`,
    { schema: bodyOf({ ticketId: TEXT, id: ID, name: TEXT, mainItems: { type: 'array' } }) },
    ({ body, user }) => change(user, body.ticketId, ticket => saveJob(ticket, user, body)),
  )

  cloud.post<{ Body: SignInfo }>(
    `${PATH}/signTicket`,
    {
      schema: bodyOf({
        ticketId: TEXT,
        signFilePath: TEXT,
        signTime: TEXT,
        signUserId: NUMBER,
        signUserName: TEXT,
      }),
    },
    ({ body, user }) =>
      change(user, body.ticketId, ticket => {
        const { ticketId, signFilePath, signTime, signUserId, signUserName } = body
        const { ticketState, extensionProperties } = ticket
        // A wrong state is reported before the file is looked for.
        need(ticketState !== STATE.toDo && ticketState !== STATE.ignored, ...FAULT.wrongState)
        if (!storedFile(estate, signFilePath)) throw refuse(400, 'The signature is not stored.')
        const signInfo = { ticketId, signFilePath, signTime, signUserId, signUserName }
        // Other extension properties are kept, while an earlier signInfo is replaced: after
        // signing twice, the second signature stands.
        ticket.extensionProperties = { ...extensionProperties, signInfo }
        note(ticket, user, EVENT.signed)
      }),
  )

  const sync = createSync(estate)
  cloud.post<{ Body: readonly SyncOperation[] }>(
    `${PATH}/syncTicket`,
    { schema: { body: { type: 'array', minItems: 1, items: OPERATION } } },
    ({ body, user }) => {
      sync(user, body)
      return answer(true)
    },
  )
}
