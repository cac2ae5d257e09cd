import Constants from 'expo-constants'
import { Platform } from 'react-native'
import { exitApp } from './back'
import { settings } from './settings'

export type AppInfoRecord = {
  readonly versionName: string
  readonly packageName: string
  readonly ossBucket: string
  readonly prod: string
  readonly upgradeUri: string
  readonly taskCenterUri: string
  readonly gaodeKey: string
  readonly gaodeSDKKey: string
  readonly privacyEntryUri: string
  readonly privacyMyUri: string
  readonly exchangeUri: string
}

type BuildInformation = {
  readonly getAppInfo: () => Promise<AppInfoRecord>
  readonly exitApp: () => void
  /** Missing where the build carries no usage analytics. */
  readonly enableTrace?: (flag: 'true' | 'false') => void
}

export const KLVAppInfo: BuildInformation = {
  getAppInfo: async () => {
    const config = Constants.expoConfig
    const packageName =
      Platform.OS === 'ios' ? config?.ios?.bundleIdentifier : config?.android?.package
    return {
      ...(settings.build as Omit<AppInfoRecord, 'versionName' | 'packageName'>),
      versionName: config?.version ?? '',
      packageName: packageName ?? '',
    }
  },
  exitApp,
}
