import type { Database, SqlRow } from './sqlite'

/** The SQLite code is large in the browser, and loads with the first database. */
export async function openDatabase(fileName: string): Promise<Database> {
  const { openDatabaseAsync } = await import('expo-sqlite')
  const database = await openDatabaseAsync(fileName)
  return {
    run: (sql, values = []) => database.getAllAsync<SqlRow>(sql, [...values]),
    close: () => database.closeAsync(),
  }
}
