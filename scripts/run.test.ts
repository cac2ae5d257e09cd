import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { copyFileSync, existsSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

test('a package that npm has listed and not left there is installed again; Ctrl+C waits for npm', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'run-'))
  for (const name of ['scripts', 'node_modules', 'bin']) mkdirSync(join(folder, name))
  copyFileSync(join(__dirname, 'run.mjs'), join(folder, 'scripts/run.mjs'))
  const lock = JSON.stringify({ packages: { 'node_modules/tsx': { version: '4.0.0' } } })
  writeFileSync(join(folder, 'package-lock.json'), lock)
  writeFileSync(join(folder, 'node_modules/.package-lock.json'), lock)
  const npm = '#!/bin/sh\ntrap "" INT\necho "npm $1"\nsleep 0.5\ntouch ended\nexit 1\n'
  writeFileSync(join(folder, 'bin/npm'), npm, { mode: 0o755 })

  const env = { ...process.env, PATH: `${join(folder, 'bin')}:${process.env.PATH}` }
  const options = { cwd: folder, env, detached: true }
  const run = spawn(process.execPath, ['scripts/run.mjs', 'test'], options)
  run.stdout.on('data', text => /^npm ci$/m.test(text) && process.kill(-run.pid!, 'SIGINT'))
  await once(run, 'exit')
  const hasEnded = existsSync(join(folder, 'ended'))
  rmSync(folder, { recursive: true })
  expect(hasEnded).toBe(true)
})
