import { chromium, type Browser } from 'playwright-core'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { CODE_IN_VIEW, filmCode } from './cameraView'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

function findChromium(): string {
  const folders = String(process.env.PATH).split(delimiter)
  const files = folders.flatMap(folder => NAMES.map(name => join(folder, name)))
  const found = process.env.CHROMIUM || files.find(existsSync)
  if (!found) {
    throw new Error(
      'The journeys need Chromium. Install it from the system\'s packages ("apt-get install ' +
        'chromium"), or name its file in the variable CHROMIUM.',
    )
  }
  return found
}

export const launchOptions = () => ({
  executablePath: findChromium(),
  args: [
    '--disable-gpu',
    '--disable-quic',
    '--no-first-run',
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
  ],
})

/** Its camera is at hand for every page, and looks at a code. */
export async function launchBrowser(): Promise<Browser> {
  const { args, ...options } = launchOptions()
  const view = await filmCode(CODE_IN_VIEW)
  const camera = [
    '--use-fake-ui-for-media-stream',
    '--use-fake-device-for-media-stream',
    `--use-file-for-fake-video-capture=${view}`,
  ]
  return chromium.launch({ ...options, args: [...args, ...camera] })
}
