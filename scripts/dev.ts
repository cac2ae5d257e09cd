import { spawn } from 'node:child_process'
import { createServer, type AddressInfo } from 'node:net'
import { inRoot, ROOT } from './support/root'
import { readServeParameters, serve } from './support/serve'
import { prepareSettings } from './support/settings'

const findFreePort = () =>
  new Promise<number>(resolve => {
    const probe = createServer().listen(0, 'localhost', () => {
      const { port } = probe.address() as AddressInfo
      probe.close(() => resolve(port))
    })
  })

/** The app with hot reload: the local service stands before the development server. */
async function main() {
  const served = readServeParameters(8081)
  prepareSettings()
  const developmentPort = await findFreePort()
  await serve('npm run dev', served, { developmentPort })

  const parameters = ['start', '--localhost', '--port', String(developmentPort)]
  const expo = spawn(inRoot('node_modules/.bin/expo'), parameters, {
    cwd: ROOT,
    stdio: 'inherit',
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  })
  expo.on('exit', code => process.exit(code ?? 1))
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => expo.kill(signal))
}

void main()
