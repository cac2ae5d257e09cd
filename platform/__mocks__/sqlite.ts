import { Database as File } from 'node-sqlite3-wasm'
import type { Database, SqlRow, SqlValue } from '../sqlite'

/** Real SQLite, in memory: each test file has a database of its own. */
export async function openDatabase(_fileName: string): Promise<Database> {
  const file = new File(':memory:')
  return {
    run: async (sql, values = []) => file.all(sql, [...values] as SqlValue[]) as unknown as SqlRow[],
    close: async () => file.close(),
  }
}
