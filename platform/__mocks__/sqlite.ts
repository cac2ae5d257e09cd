import { Database as File } from 'node-sqlite3-wasm'
import type { Database, SqlRow, SqlValue } from '../sqlite'
import { testDisk } from '../testDisk'

export { isDamage } from '../sqliteFile'

/** Real SQLite: each test file has a database of its own. */
export async function openDatabase(fileName: string): Promise<Database> {
  const file = new File(testDisk.pathOf(fileName))
  return {
    run: async (sql, values = []) => {
      await testDisk.beforeStatement()
      return file.all(sql, [...values] as SqlValue[]) as unknown as SqlRow[]
    },
    close: async () => file.close(),
  }
}

export const setDatabaseAside = async (fileName: string): Promise<void> =>
  testDisk.rename(fileName, `damaged-${fileName}`)
