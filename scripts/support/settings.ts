/*
 * Makes sure a local settings file is there and compares its password key with the one the local
 * service uses. A missing file is derived from the example settings. An existing one is only read,
 * so a wrong key leads to a printed hint and never to an overwrite.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import type { Settings } from '@/platform/settings'
import { publicPasswordKey } from '@/service/passwordKey'
import { inRoot } from './root'

const LOCAL = inRoot('settings.local.json')

const read = (file: string): Settings => JSON.parse(readFileSync(file, 'utf8'))

function withLocalKeys(settings: Settings): Settings {
  // One key fills both the default and each entry, so no entry keeps a key from the example file.
  const key = publicPasswordKey()
  const { entries } = settings.passwordKeyTable
  return {
    ...settings,
    passwordKeyTable: { defaultKey: key, entries: entries.map(entry => ({ ...entry, key })) },
    build: { ...settings.build, gaodeKey: 'local' },
  }
}

/** Without settings of their own, developers get those that fit the local service. */
export function prepareSettings(): void {
  if (!existsSync(LOCAL)) {
    const settings = withLocalKeys(read(inRoot('settings.example.json')))
    writeFileSync(LOCAL, `${JSON.stringify(settings, null, 2)}\n`)
    console.log('Wrote settings.local.json, with the password key of the local service')
  } else if (read(LOCAL).passwordKeyTable.defaultKey !== publicPasswordKey()) {
    console.log(
      'settings.local.json holds another password key than the local service, which will refuse ' +
        'its logins. Remove the file to get one that fits.',
    )
  }
}
