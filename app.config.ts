import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { ExpoConfig } from 'expo/config'

// `settings.local.json` holds the hosts and keys of one environment, and stays out of the repository.
const file = ['settings.local.json', 'settings.example.json']
  .map(name => join(__dirname, name))
  .find(existsSync)
const settings = JSON.parse(readFileSync(file!, 'utf8'))

/** The green in the middle of the launch picture, which follows the splash screen. */
const BRAND = '#1fa856'

const config: ExpoConfig = {
  name: 'Amperio',
  slug: 'amperio',
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  scheme: 'amperio',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'app.amperio', supportsTablet: true },
  android: {
    package: 'app.amperio',
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/adaptive-icon.png',
      backgroundColor: BRAND,
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    './plugins/applicationKey',
    './plugins/photoPermission',
    'expo-secure-store',
    'expo-sqlite',
    'expo-localization',
    ['expo-font', { fonts: ['./assets/fonts/fontcustom.ttf', './assets/fonts/antfill.ttf'] }],
    ['expo-splash-screen', { image: './assets/splash.png', imageWidth: 96, backgroundColor: BRAND }],
  ],
  extra: { settings },
}

export default config
