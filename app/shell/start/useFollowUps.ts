import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { loadCustomerList, loadUser } from '@/app/login/userActions'
import { isProduction } from '@/app/core/common/hosts'
import { useAppDispatch } from '@/app/core/common/store'
import { apiGetOssPath, checkVersion } from '@/app/core/session/appActions'
import { isConnected } from '@/app/core/session/reachability'
import { secureStore } from '@/app/core/session/secureStore'
import { loadSubStation } from '@/app/core/session/substation'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectIsStoredUser, selectUser } from '@/app/core/session/userSlice'
import type { VersionState } from '@/app/core/session/versionSlice'
import { osName } from '@/platform/deviceInfo'
import { offerUpgrade } from './upgradeOffer'

const selectVersion = (root: { readonly version: VersionState }) => root.version

/** What the app asks for once somebody is logged in, and the offer of a newer version. */
export function useFollowUps(): void {
  const dispatch = useAppDispatch()
  const user = useSelector(selectUser)
  const hasUser = Boolean(user)
  const version = useSelector(selectVersion)

  useEffect(() => {
    if (!hasUser || !isConnected()) return
    void dispatch(apiGetOssPath())
    void dispatch(loadCustomerList())
    secureStore.getOssBucket(host => {
      void dispatch(checkVersion({ type: osName, env: isProduction(host) ? 'prod' : 'test' }))
    })
  }, [dispatch, hasUser])

  // Meanwhile, rights may have changed, or be those at the customer before.
  const isStoredUser = useSelector(selectIsStoredUser)
  useOnlineFreshness(() => hasUser && isStoredUser && dispatch(loadUser()))

  const userId = userIdOf(user)
  const customerId = user?.CustomerId
  useEffect(() => {
    if (userId !== undefined) void dispatch(loadSubStation())
  }, [dispatch, userId, customerId])

  useEffect(() => {
    if (version.hasNewVersion) offerUpgrade(version, dispatch)
    // A repeated answer with the same version is no news.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, version.hasNewVersion])
}
