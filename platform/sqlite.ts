export type SqlValue = string | number | null
export type SqlRow = Readonly<Record<string, SqlValue>>

export type Database = {
  /** Runs one statement with its values bound, and answers its rows. */
  readonly run: (sql: string, values?: readonly SqlValue[]) => Promise<SqlRow[]>
  readonly close: () => Promise<void>
}

/** The SQLite code is large in the browser, and loads with the first database. */
export async function openDatabase(fileName: string): Promise<Database> {
  const { openDatabaseAsync } = await import('expo-sqlite')
  const database = await openDatabaseAsync(fileName)
  return {
    run: (sql, values = []) => database.getAllAsync<SqlRow>(sql, [...values]),
    close: () => database.closeAsync(),
  }
}
