import type { Id } from '@/app/core/common/id'
import { executeSql, inTransaction, type RunSql } from './offlineDatabase'
import { TABLE_NAMES } from './offlineTables'

/** Whom the downloaded tickets and the unsent work belong to. */
export type OfflineOwner = { readonly userId: Id; readonly customerId: Id }

async function belongsToAnother(run: RunSql, { userId, customerId }: OfflineOwner) {
  const [held] = await run('select name, userinfo from userinfo order by id desc limit 1')
  return (
    held !== undefined &&
    (String(held.name) !== String(userId) || String(held.userinfo) !== String(customerId))
  )
}

async function clear(run: RunSql) {
  for (const table of TABLE_NAMES) await run(`delete from ${table}`)
}

/** How many changes made offline the service has not taken yet. */
export async function countUnsentWork(): Promise<number> {
  const [row] = await executeSql(
    'select (select count(*) from ticket_operation) + (select count(*) from service_ticket_operation) as unsent',
  )
  return Number(row?.unsent ?? 0)
}

/** How many unsent changes would be lost if the phone went over to this user and customer. */
export const countWorkLostTo = async (owner: OfflineOwner): Promise<number> =>
  (await belongsToAnother(executeSql, owner)) ? countUnsentWork() : 0

/** Deletes everything that was kept for offline work, and whom it belonged to. */
export const clearOfflineWork = (): Promise<void> => inTransaction(clear)

/**
 * The phone works for this user and customer from now on. What was kept for another is deleted,
 * and the answer is true; choosing the same again keeps all unsent work. So does a file of the first
 * versions, which did not note an owner.
 */
export const claimOfflineWork = (owner: OfflineOwner): Promise<boolean> =>
  inTransaction(async run => {
    const isAnothers = await belongsToAnother(run, owner)
    if (isAnothers) await clear(run)
    await run(
      'insert into userinfo (name, userinfo) select ?, ? where not exists (select 1 from userinfo)',
      [String(owner.userId), String(owner.customerId)],
    )
    return isAnothers
  })
