import { useEffect } from 'react'
import { useSelector, useStore } from 'react-redux'
import { loadUser, logout } from '@/app/login/userActions'
import { onAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch } from '@/app/core/common/store'
import { resetError } from '@/app/core/session/errorActions'
import { selectError } from '@/app/core/session/errorSlice'
import { selectRights, selectUser } from '@/app/core/session/userSlice'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'
import type { Navigation } from '@/app/ui/scene/scene'
import { hasUnsavedWork } from '@/app/ui/scene/unsavedWork'
import { answerFailure } from './entryRules'

/** Turns what reaches the error slot into alerts, wherever in the app it came from. */
export function useFailureAlerts(navigation: Navigation): void {
  const dispatch = useAppDispatch()
  const store = useStore<Parameters<typeof selectRights>[0]>()
  const error = useSelector(selectError)
  const hasUser = Boolean(useSelector(selectUser))

  // Not every request passes the store: what a screen asks by itself ends the session all the same.
  useEffect(
    () =>
      onAppEvent('sessionEnded', () => {
        if (hasUser) dispatch({ type: 'SESSION_ENDED', error: { Error: '401' } })
      }),
    [dispatch, hasUser],
  )

  useEffect(() => {
    if (!error) return
    const answer = answerFailure(error, hasUser)
    if (answer.kind === 'logout') {
      dispatch(logout())
      return
    }

    const reload = async () => {
      const before = selectRights(store.getState())
      const arrived = await dispatch(loadUser())
      // With unchanged rights, a restarted frame would only be refused again.
      const isNew = arrived === 'fresh' && selectRights(store.getState()) !== before
      if (isNew && !hasUnsavedWork()) navigation.reset({ index: 0, routes: [{ name: 'Entry' }] })
    }
    const onPress = () => {
      dispatch(resetError())
      if (answer.then === 'reload') void reload()
      if (answer.then === 'logout') dispatch(logout())
      if (answer.then === 'nothing') toast.dismiss()
    }
    const done = { text: localStr('lang_profile_alert_done'), onPress }
    modalAlert.alert('', answer.text, [done], { cancelable: false })
    // A user record that arrives while the alert shows must not open a second one.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [error])
}
