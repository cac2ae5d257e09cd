import type { Id } from '@/app/core/common/id'
import { watched } from '@/app/core/common/watched'
import { firstWorkHost, workHost } from '@/app/core/session/workHost'
import { executeSql, inTransaction, type RunSql } from './offlineDatabase'
import { TABLE_NAMES } from './offlineTables'
import { IS_UNSENT } from './queuedOperation'

/** Whom the downloaded tickets and the unsent work belong to, at the server that is set. */
export type OfflineOwner = { readonly userId: Id; readonly customerId: Id }

const epoch = watched(0)
let isClaimed = false

/** Changes when the store passes into other hands: what began before belongs to nobody here. */
export const storeEpoch = epoch.get

/** Told when that has happened. Answers what ends the listening. */
export const onNewStoreOwner = epoch.subscribe

/** A write of work that began in this epoch. It is refused when the store is another's now, or nobody's. */
export const writeOf = <T>(began: number, work: (run: RunSql) => Promise<T>): Promise<T> =>
  inTransaction(async run => {
    const isOwned = isClaimed || (await run('select 1 from userinfo limit 1')).length > 0
    if (began !== epoch.get() || !isOwned) throw new Error('The offline store has changed hands.')
    return work(run)
  })

async function belongsToAnother(run: RunSql, { userId, customerId }: OfflineOwner, host: string) {
  const [held] = await run('select name, userinfo, host from userinfo order by id desc limit 1')
  if (!held) return false
  const isTheirs =
    String(held.name) === String(userId) && String(held.userinfo) === String(customerId)
  return !isTheirs || (held.host ?? (await firstWorkHost())) !== host
}

async function clear(run: RunSql) {
  for (const table of TABLE_NAMES) await run(`delete from ${table}`)
}

/** How many changes made offline the service has not taken yet. */
export async function countUnsentWork(): Promise<number> {
  const countOf = (queue: string) => `(select count(*) from ${queue} where ${IS_UNSENT})`
  const [row] = await executeSql(
    `select ${countOf('ticket_operation')} + ${countOf('service_ticket_operation')} as unsent`,
  )
  return Number(row?.unsent ?? 0)
}

/** How many unsent changes would be lost if the phone went over to this user and customer. */
export const countWorkLostTo = async (owner: OfflineOwner): Promise<number> =>
  (await belongsToAnother(executeSql, owner, workHost())) ? countUnsentWork() : 0

/** Deletes everything that was kept for offline work, and whom it belonged to. */
export const clearOfflineWork = (): Promise<void> =>
  inTransaction(async run => {
    await clear(run)
    epoch.set(epoch.get() + 1)
    isClaimed = false
  })

/**
 * The phone works for this user and customer from now on. What was kept for another is deleted;
 * choosing the same again keeps all unsent work. So does a file of the first versions, which did not
 * note an owner.
 */
export function claimOfflineWork(owner: OfflineOwner): Promise<void> {
  const host = workHost()
  return inTransaction(async run => {
    if (await belongsToAnother(run, owner, host)) await clear(run)
    const [noted] = await run(
      `insert into userinfo (name, userinfo, host) select ?, ?, ?
       where not exists (select 1 from userinfo) returning id`,
      [String(owner.userId), String(owner.customerId), host],
    )
    if (noted) epoch.set(epoch.get() + 1)
    isClaimed = true
  })
}
