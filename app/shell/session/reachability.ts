import { watchNetwork } from '@/platform/network'
import { onAppEvent } from '@/app/shell/common/appEvents'

let online = false

/** Whether the device has a connection; false until the privacy consent and the first report. */
export const isConnected = (): boolean => online

/** Called once, when the app starts: nothing watches the network before the privacy consent. */
export function startReachability(): void {
  const stopWaiting = onAppEvent('agreePrivacy', () => {
    stopWaiting()
    watchNetwork(connected => {
      online = connected
    })
  })
}
