/*
 * Connects the login form to the store and carries out the tries. What is typed is dispatched and
 * comes back as form, and a refusal comes back as errCode. A submit covers the form with a spinner
 * while logIn runs; if the line stays silent, tellSlow gives the form back although that try is
 * still open.
 */
import { useRef } from 'react'
import { Keyboard } from 'react-native'
import { useSelector } from 'react-redux'
import { useAppDispatch } from '@/app/core/common/store'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, useScene, type SceneProps } from '@/app/ui/scene/scene'
import { logIn } from './logIn'
import { LoginPage } from './LoginPage'
import { selectLoginErrCode, selectPasswordForm } from './loginSlice'
import { loginInfoChanged } from './userActions'

const HostConfigView = lazyScreen(() => import('./HostConfigView'), 'HostConfigView')

/** The login screen: what the form shows and does. */
export function LoginContainer({ navigation }: SceneProps) {
  const dispatch = useAppDispatch()
  const { showSpinner, hideHud } = useScene()
  const form = useSelector(selectPasswordForm)
  const errCode = useSelector(selectLoginErrCode)
  const isBusy = useRef(false)

  const submit = async () => {
    // The return key of the keyboard reaches past the spinner.
    if (isBusy.current) return
    isBusy.current = true
    Keyboard.dismiss()
    showSpinner()
    // Each try has its own isCovered, while isBusy is shared. If a first try was given up as slow
    // and a second is running, the end of the first finds its flag false and leaves the spinner
    // and isBusy to the second.
    let isCovered = true
    const uncover = () => {
      // Later on, another try may be showing it.
      if (!isCovered) return
      isCovered = false
      isBusy.current = false
      hideHud()
    }
    const tellSlow = () => {
      if (!isCovered) return
      uncover()
      modalAlert.alert('', localStr('lang_network_error'))
    }
    try {
      await dispatch(logIn(tellSlow))
    } catch (error) {
      console.warn('The login was not sent.', error)
      modalAlert.alert('', localStr('lang_unknown_error'))
    } finally {
      uncover()
    }
  }

  return (
    <LoginPage
      data={form}
      errCode={errCode}
      onInputChanged={(input, value) =>
        dispatch(loginInfoChanged({ type: 'password', input, value }))
      }
      onSubmit={submit}
      doHostConfig={() =>
        pushScene(navigation, {
          id: 'host_config',
          component: HostConfigView,
          passProps: { host: form.host },
        })
      }
    />
  )
}
