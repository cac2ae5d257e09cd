import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { workHost } from '@/app/core/session/workHost'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { hasUnsavedWork } from '@/app/ui/scene/unsavedWork'
import { LoginAboveWork, type Absent } from './LoginAboveWork'

/**
 * Nothing that the ended session had open stays above the login, save what is unsaved: then the login
 * opens above that, and the same user goes on there.
 */
export function useLoginAbove(navigation: Navigation, isLoggedOut: boolean): void {
  const user = useSelector(selectUser)
  const customer = useSelector(selectCustomer)
  const last = useRef<Absent>(null)
  useEffect(() => {
    if (user) last.current = { userId: userIdOf(user), host: workHost(), customer }
  }, [user, customer])

  useEffect(() => {
    if (!isLoggedOut || !navigation.canGoBack()) return
    if (!last.current || !hasUnsavedWork()) return navigation.popToTop()
    const passProps = { absent: last.current }
    pushScene(navigation, { id: 'login', component: LoginAboveWork, passProps })
  }, [isLoggedOut, navigation])
}
