import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { ExpoConfig } from 'expo/config'

const read = (name: string) => {
  const file = join(__dirname, name)
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {}
}
// `settings.local.json` holds the hosts and keys of one environment, and stays out of the repository. An
// older one lacks the settings that have come since.
const settings = { ...read('settings.example.json'), ...read('settings.local.json') }

/** The green in the middle of the launch picture, which follows the splash screen. */
const BRAND = '#1fa856'

/** Why the app asks: what an iPhone shows with the question. */
const REASONS = {
  en: {
    NSCameraUsageDescription: 'To scan codes and to take pictures for tickets and assets.',
    NSPhotoLibraryUsageDescription: 'To add your pictures to tickets and assets.',
    NSPhotoLibraryAddUsageDescription: 'To save pictures of tickets and assets.',
    NSLocalNetworkUsageDescription: 'To reach a server in the network of your company.',
    NSLocationWhenInUseUsageDescription: 'To show how far it is to the site of an urgent repair.',
  },
  zh: {
    NSCameraUsageDescription: '用于扫描二维码，以及为工单和资产拍照。',
    NSPhotoLibraryUsageDescription: '用于在工单和资产中添加图片。',
    NSPhotoLibraryAddUsageDescription: '用于保存工单和资产的图片。',
    NSLocalNetworkUsageDescription: '用于连接公司内部网络中的服务器。',
    NSLocationWhenInUseUsageDescription: '用于显示到抢修站点的距离。',
  },
}

const config: ExpoConfig = {
  name: 'Amperio',
  slug: 'amperio',
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  scheme: 'amperio',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  ios: { bundleIdentifier: 'app.amperio', supportsTablet: true, infoPlist: REASONS.en },
  // With Chinese alone, an iPhone would show that to everybody.
  locales: { en: { ios: REASONS.en }, zh: { ios: REASONS.zh } },
  android: {
    package: 'app.amperio',
    // The template asks for more than the app uses.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/adaptive-icon.png',
      backgroundColor: BRAND,
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    './plugins/applicationKey',
    './plugins/noBackup',
    './plugins/photoPermission',
    './plugins/plainHttp',
    './plugins/oldIntent',
    ['expo-secure-store', { faceIDPermission: false }],
    // The app takes photos and no films: it needs no microphone.
    ['expo-camera', { microphonePermission: false, recordAudioAndroid: false }],
    ['expo-image-picker', { microphonePermission: false }],
    [
      'expo-media-library',
      // Where the user has selected some photos, the picker offers to select others. An iPhone would
      // offer it at every start, too.
      { granularPermissions: ['photo', 'video'], preventAutomaticLimitedAccessAlert: true },
    ],
    // Only while the app is looked at.
    [
      'expo-location',
      { locationAlwaysPermission: false, locationAlwaysAndWhenInUsePermission: false },
    ],
    // iOS 27 ends an app without scenes at its start.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    'expo-sqlite',
    'expo-localization',
    ['expo-font', { fonts: ['./assets/fonts/fontcustom.ttf', './assets/fonts/antfill.ttf'] }],
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 96, backgroundColor: BRAND },
    ],
  ],
  extra: { settings },
}

export default config
