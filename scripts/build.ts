import { buildWeb, exportApp } from './support/appBuild'
import { tryNativeProjects } from './support/nativeProjects'
import { runStep } from './support/runStep'
import { prepareSettings } from './support/settings'

const exportPhone = (name: string, platform: 'android' | 'ios') =>
  runStep(`${name} bundle in dist/${platform}`, () => exportApp(platform, `dist/${platform}`))

async function main() {
  prepareSettings()
  const outcomes = [
    await runStep('Native projects', tryNativeProjects),
    await runStep('Browser build in dist/web', buildWeb),
    ...(await Promise.all([exportPhone('Android', 'android'), exportPhone('iOS', 'ios')])),
  ]
  process.exit(outcomes.every(({ isGood }) => isGood) ? 0 : 1)
}

void main()
