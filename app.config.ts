import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { ExpoConfig } from 'expo/config'

// `settings.local.json` holds the hosts and keys of one environment, and stays out of the repository.
const file = ['settings.local.json', 'settings.example.json']
  .map(name => join(__dirname, name))
  .find(existsSync)
const settings = JSON.parse(readFileSync(file!, 'utf8'))

const config: ExpoConfig = {
  name: 'Amperio',
  slug: 'amperio',
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  scheme: 'amperio',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'app.amperio', supportsTablet: true },
  android: { package: 'app.amperio' },
  web: { bundler: 'metro', output: 'single' },
  plugins: ['./plugins/applicationKey', 'expo-secure-store', 'expo-sqlite', 'expo-localization'],
  extra: { settings },
}

export default config
