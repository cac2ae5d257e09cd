import type { Database } from './sqlite'
import { presentName } from './setDatabaseAside.web'
import { openDatabase as open } from './sqliteFile'

export { setDatabaseAside } from './setDatabaseAside.web'
export { isDamage } from './sqliteFile'
export type { Database, SqlRow, SqlValue } from './sqlite'

const ATTEMPTS = 20
const PAUSE = 150
const PATIENCE = 15_000

const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds))

/** A tab that has just been told to let go of the file needs a moment for it. */
async function openOnceFree(fileName: string): Promise<Database> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await open(presentName(fileName))
    } catch (error) {
      if (attempt === ATTEMPTS) throw error
      await pause(PAUSE)
    }
  }
}

/** When the code of its worker is lost on the way, the library never answers. */
async function giveUp(): Promise<never> {
  await pause(PATIENCE)
  throw new Error('The database does not answer.')
}

export const openDatabase = (fileName: string): Promise<Database> =>
  Promise.race([openOnceFree(fileName), giveUp()])
