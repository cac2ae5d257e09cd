import { readdirSync } from 'node:fs'
import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, gzip } from 'node:zlib'

const TEXT_FILE = /\.(js|css|html|json|svg|ttf|wasm|map)$/

const toBrotli = promisify(brotliCompress)
const toGzip = promisify(gzip)

/** Lays a ".br" and a ".gz" beside each text file, for the server to choose from. */
export async function compressFolder(folder: string): Promise<void> {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  await Promise.all(
    names
      .filter(name => TEXT_FILE.test(name))
      .map(async name => {
        const file = join(folder, name)
        const content = await readFile(file)
        await Promise.all([
          toBrotli(content).then(packed => writeFile(`${file}.br`, packed)),
          toGzip(content, { level: 9 }).then(packed => writeFile(`${file}.gz`, packed)),
        ])
      }),
  )
}
