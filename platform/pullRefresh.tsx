import { RefreshControl, type RefreshControlProps } from 'react-native'
import { usePull } from './usePull'

/** Pulling a list down loads it again. The browser, which has no such control, gets its own. */
export function PullRefresh({ refreshing, onRefresh, ...props }: RefreshControlProps) {
  return <RefreshControl {...props} {...usePull(refreshing, onRefresh)} />
}
