import { fileExists, localAddress, moveFile } from './files'

/** What SQLite keeps beside a database belongs to it, and would spoil the next one. */
const PARTS = ['', '-journal', '-wal', '-shm']

/** Gives a closed database another name, so that the next one under this name is new. */
export async function setDatabaseAside(fileName: string): Promise<void> {
  const { defaultDatabaseDirectory } = await import('expo-sqlite')
  const newName = `damaged-${Date.now()}-${fileName}`
  for (const part of PARTS) {
    const pathOf = (name: string) => localAddress(`${defaultDatabaseDirectory}/${name}${part}`)
    if (await fileExists(pathOf(fileName))) await moveFile(pathOf(fileName), pathOf(newName))
  }
}
