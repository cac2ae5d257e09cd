import type { Database, SqlRow } from './sqlite'

/** The file itself is broken: no statement will ever succeed on it again. SQLite has no code to show. */
export const isDamage = (error: unknown): boolean => /malformed|not a database/.test(String(error))

/** The SQLite code is large in the browser, and loads with the first database. */
export async function openDatabase(fileName: string): Promise<Database> {
  const { openDatabaseAsync } = await import('expo-sqlite')
  const database = await openDatabaseAsync(fileName)
  return {
    run: (sql, values = []) => database.getAllAsync<SqlRow>(sql, [...values]),
    close: () => database.closeAsync(),
  }
}
