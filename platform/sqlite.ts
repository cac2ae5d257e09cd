export type SqlValue = string | number | null
export type SqlRow = Readonly<Record<string, SqlValue>>

export type Database = {
  /** Runs one statement with its values bound, and answers its rows. */
  readonly run: (sql: string, values?: readonly SqlValue[]) => Promise<SqlRow[]>
  readonly close: () => Promise<void>
}

export { setDatabaseAside } from './setDatabaseAside'
export { isDamage, openDatabase } from './sqliteFile'
