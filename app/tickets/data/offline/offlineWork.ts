import type { Id } from '@/app/shell/common/id'
import { executeSql } from './offlineDatabase'

/** Whom the downloaded tickets and the unsent work belong to. */
type OfflineOwner = { readonly userId: Id; readonly customerId: Id }

async function readOwner(): Promise<{ name: string; userinfo: string } | undefined> {
  const [row] = await executeSql('select name, userinfo from userinfo order by id desc limit 1')
  return row && { name: String(row.name), userinfo: String(row.userinfo) }
}

async function belongsToAnother({ userId, customerId }: OfflineOwner): Promise<boolean> {
  const held = await readOwner()
  return held !== undefined && (held.name !== String(userId) || held.userinfo !== String(customerId))
}

/** How many changes made offline the service has not taken yet. */
export async function countUnsentWork(): Promise<number> {
  const [row] = await executeSql(
    'select (select count(*) from ticket_operation) + (select count(*) from service_ticket_operation) as unsent',
  )
  return Number(row?.unsent ?? 0)
}

/** How many unsent changes would be lost if the phone went over to this user and customer. */
export async function countWorkLostTo(owner: OfflineOwner): Promise<number> {
  return (await belongsToAnother(owner)) ? countUnsentWork() : 0
}

/** Deletes the downloaded work orders, their logs and their unsent changes. */
export async function clearCacheTicket(): Promise<void> {
  const tables = ['ticket_operation', 'tickets', 'ticket_logs']
  await Promise.all(tables.map(table => executeSql(`delete from ${table}`)))
}

/** Deletes everything that was kept for offline work, and whom it belonged to. */
export async function clearOfflineWork(): Promise<void> {
  const others = ['service_ticket_operation', 'service_tickets', 'userinfo']
  await Promise.all([
    clearCacheTicket(),
    ...others.map(table => executeSql(`delete from ${table}`)),
  ])
}

/** Notes whose offline work it is where nobody has: the first versions did not. */
export async function adoptOfflineWork(owner: OfflineOwner): Promise<void> {
  if (await readOwner()) return
  await executeSql('insert into userinfo (name, userinfo) values (?, ?)', [
    String(owner.userId),
    String(owner.customerId),
  ])
}

/**
 * The phone works for this user and customer from now on. What was kept for another is deleted;
 * choosing the same again keeps all unsent work.
 */
export async function claimOfflineWork(owner: OfflineOwner): Promise<void> {
  if (await belongsToAnother(owner)) await clearOfflineWork()
  await adoptOfflineWork(owner)
}
