import { readdirSync, renameSync, rmSync } from 'node:fs'
import { join } from 'node:path'

/** The browser asks for a picture's first density only: the second, which is sharp, takes its place. */
export function sharpenWeb(folder: string): void {
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    const file = join(folder, name)
    if (name.includes('@2x.')) renameSync(file, file.replace('@2x.', '.'))
    if (name.includes('@3x.')) rmSync(file)
  }
}
