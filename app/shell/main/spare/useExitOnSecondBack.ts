import { useEffect, useEffectEvent, useRef } from 'react'
import { useSelector } from 'react-redux'
import { secureStore } from '@/app/core/session/secureStore'
import type { UserState } from '@/app/core/session/userSlice'
import type { VersionState } from '@/app/core/session/versionSlice'
import { localStr } from '@/app/core/texts/localization'
import { toast } from '@/app/ui/dialogs/toast'
import { addBackListener, exitApp } from '@/platform/back'

type Root = { readonly user: UserState; readonly version: VersionState }

const ARMED_SECONDS = 2

/** The first press of the phone's back button says that a second one, right after it, ends the app. */
export function useExitOnSecondBack(): void {
  const isDemoUser = useSelector((root: Root) => root.user.isDemoUser)
  const mustUpdate = useSelector((root: Root) => !root.version.canIgnore)
  const armedUntil = useRef(0)

  const readyExitApp = useEffectEvent(() => {
    // Without the update there is nothing to go on with: one press is enough.
    if (mustUpdate) return false
    const now = Date.now()
    if (now >= armedUntil.current) {
      armedUntil.current = now + 1000 * ARMED_SECONDS
      toast.showInfo(localStr('lang_exit_app'), undefined, ARMED_SECONDS)
      return true
    }
    if (isDemoUser) void secureStore.removeToken()
    exitApp()
    return false
  })
  useEffect(() => addBackListener(() => readyExitApp()), [])
}
