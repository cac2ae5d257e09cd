import { buildWeb, isWebBuildFresh, WEB_BUILD } from './support/appBuild'
import { runStep } from './support/runStep'
import { serve } from './support/serve'
import { prepareSettings } from './support/settings'

async function main() {
  prepareSettings()
  if (!isWebBuildFresh()) {
    const { isGood } = await runStep('Building the browser form', buildWeb)
    if (!isGood) process.exit(1)
  }
  await serve('npm start', 8080, { folder: WEB_BUILD })
}

void main()
