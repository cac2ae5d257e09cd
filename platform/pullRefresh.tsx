/** Pulling a list down loads it again. The browser, which has no such control, gets its own. */
export { RefreshControl as PullRefresh } from 'react-native'
