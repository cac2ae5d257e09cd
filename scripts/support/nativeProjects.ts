import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { ENVIRONMENT } from './appBuild'
import { inRoot } from './root'
import { runProgram, type Outcome } from './runStep'

const SOURCES = [
  'package.json',
  'app.config.ts',
  'settings.example.json',
  'settings.local.json',
  'plugins',
  'assets',
]

/** Only tries whether they can be made: `plugins` changes Expo's template, which may have moved. */
export async function tryNativeProjects(): Promise<Outcome> {
  const folder = mkdtempSync(join(tmpdir(), 'native-'))
  try {
    for (const name of SOURCES) cpSync(inRoot(name), join(folder, name), { recursive: true })
    symlinkSync(inRoot('node_modules'), join(folder, 'node_modules'))
    return await runProgram('expo', ['prebuild', '--no-install', folder], ENVIRONMENT)
  } finally {
    rmSync(folder, { recursive: true })
  }
}
