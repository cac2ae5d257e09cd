// Needs nothing but Node.js: it installs what the other scripts need, then runs the one asked for.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

const ROOT = join(dirname(fileURLToPath(import.meta.url)), '..')
const COMMANDS = {
  start: './start.ts',
  test: './test.ts',
  dev: './dev.ts',
  build: './build.ts',
  bench: '../bench/run.ts',
}

const readPackages = file => JSON.parse(readFileSync(join(ROOT, file), 'utf8')).packages

/**
 * Each package of the lock file lies there in its version; optional ones depend on the machine. An
 * `npm ci` that was broken off goes on for a while, and removes what the next one has installed.
 */
function isInstalled() {
  const installedFile = 'node_modules/.package-lock.json'
  if (!existsSync(join(ROOT, installedFile))) return false
  const installed = readPackages(installedFile)
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, { version, optional }]) =>
      !path || optional || (installed[path]?.version === version && existsSync(join(ROOT, path))),
  )
}

const name = process.argv[2]
if (!Object.hasOwn(COMMANDS, name)) {
  console.error(`Known commands: ${Object.keys(COMMANDS).join(', ')}`)
  process.exit(2)
}
process.chdir(ROOT)
if (!isInstalled()) {
  console.log('Installing the packages of package-lock.json (npm ci)')
  // Ctrl+C is for npm, which needs a while to end: the next installation must not meet it.
  const wait = () => {}
  process.on('SIGINT', wait)
  const { status } = spawnSync('npm', ['ci', '--loglevel=error'], { stdio: 'inherit' })
  process.off('SIGINT', wait)
  if (status !== 0) process.exit(1)
}
// The command sees its own parameters only, and the TypeScript that it is written in is understood.
process.argv.splice(2, 1)
await import('tsx')
await import(COMMANDS[name])
