import { ensureWebBuild, WEB_BUILD } from './support/appBuild'
import { serve } from './support/serve'
import { prepareSettings } from './support/settings'

async function main() {
  prepareSettings()
  if (!(await ensureWebBuild())) process.exit(1)
  await serve('npm start', 8080, { folder: WEB_BUILD })
}

void main()
