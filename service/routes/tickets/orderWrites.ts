/*
 * Registers the routes that change work orders. Most run through one helper, which finds the order
 * for the user, applies a step and answers the resulting record. The routes for logs and messages
 * look up the order in the same way, but answer the entry itself or true. The rules for each step
 * lie in the called modules, which throw to refuse, so a refused request never reaches its reply.
 */
import { bodyOf, ID, recordList, TEXT } from '../../bodies'
import type { MainItem } from '../../estate/inspections'
import type { User } from '../../estate/users'
import { orderOfEntry, orderRecord, type WorkOrder } from '../../estate/workOrder'
import type { Feature } from '../../feature'
import { result } from '../../replies'
import * as life from './orderLife'
import { findOrder, needExecutor, needRight } from './orderRights'
import * as threads from './orderThreads'
import { takeUpload, type UploadEntry } from './orderUpload'

const TICKETS = '/qoxapi/api/tickets'
type IdText = number | string

/**
 * Shared by the log and message routes. Id is not listed here, though changeLog reads it from the
 * body.
 */
const entryBody = bodyOf({ TicketId: ID }, { Content: TEXT, Pictures: recordList })

/** What the app changes about a work order; each change answers the order as it is then. */
export const addOrderWrites: Feature = (cloud, estate) => {
  // The record is built after the work has run, so it shows the new state. What the work returns
  // is dropped.
  const change = (user: User, id: IdText, work: (order: WorkOrder, user: User) => unknown) => {
    const order = findOrder(estate, user, id)
    work(order, user)
    return result(orderRecord(order))
  }

  // The keys are the path segments, so renaming one changes a public route: "auth" leads to
  // submit, and "reject" to refuse.
  const steps = { accept: life.accept, reject: life.refuse, auth: life.submit }
  for (const [name, step] of Object.entries(steps)) {
    cloud.post<{ Params: { id: string } }>(`${TICKETS}/${name}/:id`, ({ params, user }) =>
      change(user, params.id, order => step(order, user)),
    )
  }

  // Both paths start the work in the same way. The step is passed as it is, since change hands it
  // the order and the user.
  for (const name of ['StartWithLocation', 'executorarrived']) {
    cloud.post<{ Body: { TicketId: IdText } }>(
      `${TICKETS}/${name}`,
      { schema: bodyOf({ TicketId: ID }) },
      ({ body, user }) => change(user, body.TicketId, life.begin),
    )
  }

  // The content may be missing or null; both reach close as an empty text.
  cloud.post<{ Body: { id: IdText; content?: string | null } }>(
    `${TICKETS}/close`,
    { schema: bodyOf({ id: ID }, { content: { type: ['string', 'null'] } }) },
    ({ body, user }) => change(user, body.id, order => life.close(order, user, body.content ?? '')),
  )

  cloud.post<{ Body: { TicketId: IdText; RejectReason: string } }>(
    `${TICKETS}/dismiss`,
    { schema: bodyOf({ TicketId: ID, RejectReason: TEXT }) },
    ({ body, user }) =>
      change(user, body.TicketId, order => life.sendBack(order, user, body.RejectReason)),
  )

  cloud.post<{ Body: { ticketId: IdText; content: string } }>(
    `${TICKETS}/setSummary`,
    { schema: bodyOf({ ticketId: ID, content: TEXT }) },
    ({ body, user }) =>
      change(user, body.ticketId, order => life.setSummary(order, user, body.content)),
  )

  cloud.post<{ Params: { id: string }; Body: readonly MainItem[] }>(
    `${TICKETS}/execute/:id`,
    { schema: { body: recordList } },
    ({ params, body, user }) => change(user, params.id, order => life.saveItems(order, user, body)),
  )

  // The content is the image as base64 text. Type 1 is the chief's signature and needs the right
  // to approve; type 0 needs the executor. The check comes first, so a refused request stores no
  // file.
  cloud.post<{ Body: { ticketId: IdText; content: string; signatureType: 0 | 1 } }>(
    `${TICKETS}/sign`,
    { schema: bodyOf({ ticketId: ID, content: TEXT, signatureType: { enum: [0, 1] } }) },
    ({ body, user }) =>
      change(user, body.ticketId, order => {
        const isChief = body.signatureType === 1
        if (isChief) needRight(user, 'approve')
        else needExecutor(user, order)
        // The time in the key gives a later signature a name of its own: order 7 signed by its
        // executor gets "sign-7-0-", the milliseconds and ".jpg". The order then points to the
        // newest file, while the earlier one stays in the store.
        const key = `sign-${order.Id}-${body.signatureType}-${Date.now()}.jpg`
        estate.files.set(key, Buffer.from(body.content, 'base64'))
        order[isChief ? 'ChiefOperatorSignFilePath' : 'SignFilePath'] = key
      }),
  )

  // Logs and messages

  cloud.post<{ Body: threads.Entry }>(
    `${TICKETS}/ticketlogs/create`,
    { schema: entryBody },
    ({ body, user }) => result(threads.addLog(findOrder(estate, user, body.TicketId), user, body)),
  )
  cloud.post<{ Body: threads.Entry }>(
    `${TICKETS}/ticketlogs/update`,
    { schema: entryBody },
    ({ body, user }) =>
      result(threads.changeLog(findOrder(estate, user, body.TicketId), user, body)),
  )
  // The order comes from the body and the log from the path; ticketLogId in the body is accepted
  // but not read.
  cloud.post<{ Params: { id: string }; Body: { ticketId: IdText } }>(
    `${TICKETS}/ticketlogs/delete/:id`,
    { schema: bodyOf({ ticketId: ID, ticketLogId: ID }) },
    ({ params, body, user }) => {
      threads.deleteLog(findOrder(estate, user, body.ticketId), user, params.id)
      return result(true)
    },
  )
  cloud.post<{ Body: threads.Entry }>(
    `${TICKETS}/creatediscuss`,
    { schema: entryBody },
    ({ body, user }) =>
      result(threads.addMessage(findOrder(estate, user, body.TicketId), user, body)),
  )
  // The path names the message alone, so the order's id is worked out from the message's id. The
  // lookup with the user still comes before the deletion.
  cloud.get<{ Params: { id: string } }>(`${TICKETS}/deletediscuss/:id`, ({ params, user }) => {
    const order = findOrder(estate, user, orderOfEntry(Number(params.id)))
    threads.deleteMessage(order, user, params.id)
    return result(true)
  })
  // Here the id is that of the order, not of a message: the flag covers the whole thread.
  cloud.get<{ Params: { id: string } }>(`${TICKETS}/readdiscuss/:id`, ({ params, user }) => {
    findOrder(estate, user, params.id).IsRead = true
    return result(true)
  })

  // At least one entry is required. The whole list counts as one change, so the reply shows the
  // order after its last entry.
  cloud.post<{ Params: { id: string }; Body: readonly UploadEntry[] }>(
    `${TICKETS}/submit/:id`,
    { schema: { body: { ...recordList, minItems: 1 } } },
    ({ params, body, user }) => change(user, params.id, order => takeUpload(order, user, body)),
  )
}
