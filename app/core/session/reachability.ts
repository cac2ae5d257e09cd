import { watchNetwork } from '@/platform/network'
import { onAppEvent } from '@/app/core/common/appEvents'
import { useWatched, watched } from '@/app/core/common/watched'

const connection = watched(false)

/** Whether the device has a connection; false until the privacy consent and the first report. */
export const isConnected = connection.get

/** The same for a component, which is drawn again when it changes. */
export const useIsConnected = (): boolean => useWatched(connection)

/** Told of every report of the network. Answers the function that ends the subscription. */
export const onNetworkReport = connection.subscribe

/** Called once, when the app starts: nothing watches the network before the privacy consent. */
export function startReachability(): void {
  const stopWaiting = onAppEvent('agreePrivacy', () => {
    stopWaiting()
    watchNetwork(connection.set)
  })
}
