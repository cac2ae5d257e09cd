import { ensureWebBuild, WEB_BUILD } from './support/appBuild'
import { readServeParameters, serve } from './support/serve'
import { prepareSettings } from './support/settings'

async function main() {
  const parameters = readServeParameters(8080)
  prepareSettings()
  if (!(await ensureWebBuild())) process.exit(1)
  await serve('npm start', parameters, { folder: WEB_BUILD })
}

void main()
