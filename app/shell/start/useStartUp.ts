import { useEffect } from 'react'
import { LogBox } from 'react-native'
import { loadUser, loginInfoChanged } from '@/app/login/userActions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch, type Dispatch } from '@/app/core/common/store'
import { appInfo } from '@/app/core/session/appInfo'
import { untilConnected } from '@/app/core/session/reachability'
import { secureStore } from '@/app/core/session/secureStore'
import { firstWorkHost } from '@/app/core/session/workHost'
import { localStr } from '@/app/core/texts/localization'
import { prepareDatabase } from '@/app/offline/offlineDatabase'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { KLVAppInfo } from '@/platform/appInfo'
import { hideSplash } from '@/platform/splash'
import { loadScene } from './entryScenes'
import { silenceConsole } from './silenceConsole'

/** How long a start waits to hear that there is a network: without one, the stored user is shown. */
const LONGEST_WAIT = 300

/** Usage analytics are on until the user has switched them off. */
async function restoreTraceConsent() {
  const stored = await appInfo.isTraceEnabled()
  appInfo.enableTrace(!stored || stored === 'true')
}

async function announceConsent() {
  if (await secureStore.privacyState()) emitAppEvent('agreePrivacy')
}

async function restoreHost(dispatch: Dispatch) {
  await KLVAppInfo.getAppInfo()
  silenceConsole()
  secureStore.getOssBucket(host => {
    dispatch(loginInfoChanged({ type: 'password', input: 'host', value: host }))
  })
}

const report = (error: unknown) => console.warn('A step of the start failed.', error)

/** The launch picture alone would not say why the app does not start. */
const TELL_AFTER = 10_000

async function hasStoredSession(): Promise<boolean> {
  const notice = setTimeout(() => modalAlert.alert('', localStr('app_store_locked')), TELL_AFTER)
  const token = await secureStore.getToken()
  clearTimeout(notice)
  return Boolean(token)
}

/** Without a session there is nothing to wait for: the login comes at once, the database behind it. */
function loadUserInTime(dispatch: Dispatch): () => void {
  let hasEnded = false
  const begin = async () => {
    if (await hasStoredSession()) {
      loadScene('main').catch(report)
      await untilConnected(LONGEST_WAIT)
    }
    if (!hasEnded) await dispatch(loadUser())
    await prepareDatabase()
  }
  begin().catch(report)
  return () => {
    hasEnded = true
  }
}

/** What runs each time the entry is built: at the start, and when rights were withdrawn. */
export function useStartUp(): void {
  const dispatch = useAppDispatch()
  useEffect(() => {
    LogBox.ignoreAllLogs()
    restoreTraceConsent().catch(report)
    announceConsent().catch(report)
    // This notes the present server, so it has to come before the user can choose another one.
    firstWorkHost().catch(report)
    restoreHost(dispatch).catch(report)
    hideSplash()
    void secureStore.initEncVersion()
    return loadUserInTime(dispatch)
  }, [dispatch])
}
