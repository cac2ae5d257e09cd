import type { Database } from './sqlite'
import { openDatabase as open } from './sqliteFile'

export type { Database, SqlRow, SqlValue } from './sqlite'

const ATTEMPTS = 20
const PAUSE = 150

const pause = () => new Promise(resolve => setTimeout(resolve, PAUSE))

/** A tab that has just been told to let go of the file needs a moment for it. */
export async function openDatabase(fileName: string): Promise<Database> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await open(fileName)
    } catch (error) {
      if (attempt === ATTEMPTS) throw error
      await pause()
    }
  }
}
