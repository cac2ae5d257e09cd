import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import {
  isDamage,
  openDatabase,
  setDatabaseAside,
  type Database,
  type SqlRow,
  type SqlValue,
} from '@/platform/sqlite'
import { createTables } from './offlineTables'

const FILE_NAME = 'ds_vorn_01.db'

export type RunSql = (sql: string, values?: readonly SqlValue[]) => Promise<SqlRow[]>

let database: Promise<Database> | undefined
let lastWork: Promise<unknown> = Promise.resolve()

async function openWithTables(): Promise<Database> {
  const opened = await openDatabase(FILE_NAME)
  try {
    await createTables(opened)
    return opened
  } catch (error) {
    await opened.close()
    throw error
  }
}

/** What is in a damaged file can't be reached any more; the work goes on in a new one. */
async function leaveDamaged(): Promise<void> {
  await setDatabaseAside(FILE_NAME)
  modalAlert.alert('', localStr('app_offline_damaged'))
}

async function openSound(): Promise<Database> {
  try {
    return await openWithTables()
  } catch (error) {
    if (!isDamage(error)) throw error
    await leaveDamaged()
    return openWithTables()
  }
}

function open(): Promise<Database> {
  database ??= openSound().catch(error => {
    // The next statement tries again.
    database = undefined
    throw error
  })
  return database
}

/** Lets go of the file; the next statement opens it again. */
async function close(): Promise<void> {
  const held = database
  database = undefined
  await (await held)?.close()
}

const run: RunSql = async (sql, values = []) => {
  try {
    return await (await open()).run(sql, values)
  } catch (error) {
    // Never the values: they are what users wrote.
    console.warn('sql fail', sql, error)
    if (isDamage(error)) await close().then(leaveDamaged)
    throw error
  }
}

/** Everything on the file happens in the order of the calls, so a caller need not wait for each. */
function inTurn<T>(work: () => Promise<T>): Promise<T> {
  const result = lastWork.then(work)
  // A failure is reported to its own caller, and the rows are theirs: a day of them is large.
  const goOn = () => {}
  lastWork = result.then(goOn, goOn)
  return result
}

/** Runs one statement with its values bound. */
export const executeSql: RunSql = (sql, values) => inTurn(() => run(sql, values))

/**
 * All of the work's statements, or none: also when the app is killed halfway. The work has the file
 * to itself, and uses `run` only.
 */
export const inTransaction = <T>(work: (run: RunSql) => Promise<T>): Promise<T> =>
  inTurn(async () => {
    await run('begin immediate')
    try {
      const result = await work(run)
      await run('commit')
      return result
    } catch (error) {
      // SQLite has rolled back by itself after some failures, such as a full disk.
      const { run: runQuietly } = await open()
      await runQuietly('rollback').catch(() => {})
      throw error
    }
  })

/** Ahead of the first use, since the file and the code for it take a while to load. */
export const prepareDatabase = (): Promise<void> => inTurn(async () => void (await open()))

export const closeDatabase = (): Promise<void> => inTurn(close)
