/*
 * Keeps the two threads of a work order: its logs, and its messages, held in Discusses. Both take
 * ids from one counter on the order and put the newest entry first. Log writes check the executor
 * and the state of the order before they touch anything; changing or deleting a log goes through
 * ownLog, which also checks its author.
 */
import type { User } from '../../estate/users'
import {
  timeText,
  type OrderLog,
  type OrderMessage,
  type Picture,
  type WorkOrder,
} from '../../estate/workOrder'
import { need } from '../../feature'
import { FAULT, needExecutor, needUnderWay } from './orderRights'

/** A log or a message as the editors send it, with what only the phone needs. */
export type Entry = {
  readonly Id?: number | string
  readonly TicketId: number | string
  readonly Content?: string
  readonly Pictures?: readonly Picture[]
}

/**
 * Copies the two known fields only, so anything else sent with a picture stays out of the order.
 */
const pictures = (entry: Entry): Picture[] =>
  (entry.Pictures ?? []).map(({ PictureId, FileName }) => ({ PictureId, FileName }))

/**
 * Logs and messages share this counter, so their ids never clash within an order: after 7 comes 8,
 * whichever kind asks. Deleting an entry does not free its id.
 */
const nextId = (order: WorkOrder) => (order.lastEntryId += 1)

export function addLog(order: WorkOrder, user: User, entry: Entry, time = timeText()): OrderLog {
  needExecutor(user, order)
  needUnderWay(order)
  const log: OrderLog = {
    Id: nextId(order),
    TicketId: order.Id,
    Content: entry.Content ?? '',
    Pictures: pictures(entry),
    CreateUser: user.id,
    CreateUserName: user.realName,
    UpdateTime: time,
    LogType: 1,
  }
  order.Logs = [log, ...order.Logs]
  return log
}

/**
 * Answers the held object itself, not a copy, because changeLog edits it in place and deleteLog
 * finds it by identity.
 */
function ownLog(order: WorkOrder, user: User, id: number | string | undefined): OrderLog {
  needExecutor(user, order)
  needUnderWay(order)
  const log = order.Logs.find(({ Id }) => Id === Number(id))
  need(log, FAULT.deleted)
  need(log.CreateUser === user.id, FAULT.noRight)
  return log
}

export function changeLog(order: WorkOrder, user: User, entry: Entry, time = timeText()): OrderLog {
  const log = ownLog(order, user, entry.Id)
  Object.assign(log, {
    Content: entry.Content ?? '',
    Pictures: pictures(entry),
    UpdateTime: time,
  })
  return log
}

export function deleteLog(order: WorkOrder, user: User, id: number | string | undefined): void {
  const log = ownLog(order, user, id)
  order.Logs = order.Logs.filter(held => held !== log)
}

export function addMessage(order: WorkOrder, user: User, entry: Entry): OrderMessage {
  const message: OrderMessage = {
    Id: nextId(order),
    TicketId: order.Id,
    Content: entry.Content ?? '',
    Pictures: pictures(entry),
    UserName: user.realName,
    CreateTime: timeText(),
  }
  order.Discusses = [message, ...order.Discusses]
  // A new message makes the order unread again, until the readdiscuss route sets the flag back.
  order.IsRead = false
  return message
}

export function deleteMessage(order: WorkOrder, user: User, id: string): void {
  const message = order.Discusses.find(({ Id }) => Id === Number(id))
  need(message, FAULT.deleted)
  need(message.UserName === user.realName, FAULT.noRight)
  order.Discusses = order.Discusses.filter(held => held !== message)
}
