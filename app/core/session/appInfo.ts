import { KLVAppInfo, type AppInfoRecord } from '@/platform/appInfo'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { secureStore } from './secureStore'

const TRACE_CONSENT = 'AGREED_USER_ACTION_ANALYSE'

let record: AppInfoRecord | null = null

KLVAppInfo.getAppInfo().then(
  info => {
    record = {
      versionName: info.versionName,
      packageName: info.packageName,
      ossBucket: info.ossBucket,
      prod: info.prod,
      upgradeUri: info.upgradeUri,
      taskCenterUri: info.taskCenterUri,
      gaodeKey: info.gaodeKey,
      gaodeSDKKey: info.gaodeSDKKey,
      privacyEntryUri: info.privacyEntryUri,
      privacyMyUri: info.privacyMyUri,
      exchangeUri: info.exchangeUri,
    }
  },
  error => {
    if (__DEV__) console.warn('The build information is missing.', error)
  },
)

export const appInfo = {
  /** Null until the build information has arrived, a moment after the start. */
  get: (): AppInfoRecord | null => record,

  /** "true", "false", or null while the user has never chosen. */
  isTraceEnabled: (): Promise<string | null> => secureStore.getItem(TRACE_CONSENT),

  enableTrace(flag: boolean): void {
    const text = flag ? 'true' : 'false'
    KLVAppInfo.enableTrace?.(text)
    void secureStore.setItem(TRACE_CONSENT, text)
  },

  agreePrivacy(): void {
    void secureStore.agreePrivacy()
    emitAppEvent('agreePrivacy')
  },
}
