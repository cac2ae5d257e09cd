import fs from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const isLock = (path: unknown) => String(path).endsWith('.lock')
const newFolder = () => fs.mkdtempSync(join(tmpdir(), 'disk-'))

let folder: string | undefined
let statementsLeft = Infinity
let takeTurn: (() => Promise<void>) | undefined

function wipe(): void {
  if (folder) fs.rmSync(folder, { recursive: true })
  folder = undefined
}

/** What a dead app leaves: its files as they were between two statements, unfinished ones too. */
function killApp() {
  const left = newFolder()
  fs.cpSync(folder!, left, { recursive: true, filter: path => !isLock(path) })
  wipe()
  folder = left
}

// SQLite for Node.js takes its own lock for that of another app at work, and would not undo what a
// dead one has left halfway.
const access = fs.accessSync
jest.spyOn(fs, 'accessSync').mockImplementation((path, mode) => {
  if (isLock(path)) throw new Error('Nobody else is here.')
  access(path, mode)
})

/** A test's databases are in memory, or after `insert` in files that outlive the app. */
export const testDisk = {
  insert(): void {
    wipe()
    folder = newFolder()
    statementsLeft = Infinity
  },
  wipe,
  pathOf: (fileName: string): string => (folder ? join(folder, fileName) : ':memory:'),
  rename: (from: string, to: string): void => fs.renameSync(join(folder!, from), join(folder!, to)),

  killAppAfter(statements: number): void {
    statementsLeft = statements
  },
  isAppKilled: (): boolean => statementsLeft < 0,
  /** False when the app had done its work before it was to be killed. */
  restartApp(): boolean {
    const wasKilled = testDisk.isAppKilled()
    statementsLeft = Infinity
    return wasKilled
  },
  /** Each statement waits for this, as on a phone, where others work meanwhile. */
  slowDown(turn: () => Promise<void>): void {
    takeTurn = turn
  },
  /** Each statement asks whether the app still lives. */
  async beforeStatement(): Promise<void> {
    if (takeTurn) await takeTurn()
    if (statementsLeft === 0) killApp()
    statementsLeft -= 1
    if (statementsLeft < 0) throw new Error('The app was killed.')
  },
}
