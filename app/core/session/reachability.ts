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

/** Settles when the device is known to have a connection, or after the longest wait. */
export const untilConnected = (longest: number): Promise<void> =>
  new Promise(resolve => {
    const end = () => {
      clearTimeout(timer)
      stop()
      resolve()
    }
    const check = () => {
      if (isConnected()) end()
    }
    const timer = setTimeout(end, longest)
    const stop = onNetworkReport(check)
    check()
  })

/** Called once, when the app starts: nothing watches the network before the privacy consent. */
export function startReachability(): void {
  const stopWaiting = onAppEvent('agreePrivacy', () => {
    stopWaiting()
    watchNetwork(connection.set)
  })
}
