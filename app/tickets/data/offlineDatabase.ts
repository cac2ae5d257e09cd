import { openDatabase, type Database, type SqlRow, type SqlValue } from '@/platform/sqlite'

const FILE_NAME = 'ds_vorn_01.db'

let database: Promise<Database> | undefined
let lastStatement: Promise<unknown> = Promise.resolve()

function open(): Promise<Database> {
  database ??= openDatabase(FILE_NAME).catch(error => {
    // The next statement tries again.
    database = undefined
    throw error
  })
  return database
}

async function run(sql: string, values: readonly SqlValue[]): Promise<SqlRow[]> {
  try {
    return await (await open()).run(sql, values)
  } catch (error) {
    console.warn('sql fail', sql, error)
    throw error
  }
}

/**
 * Runs one statement with its values bound. Statements run one at a time in the order of the
 * calls, so a caller may issue several without waiting.
 */
export function executeSql(sql: string, values: readonly SqlValue[] = []): Promise<SqlRow[]> {
  const result = lastStatement.then(() => run(sql, values))
  lastStatement = result.catch(() => {
    // Reported to its own caller; the statements behind it still run.
  })
  return result
}
