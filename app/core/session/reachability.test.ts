import { emitAppEvent } from '@/app/core/common/appEvents'
import { isConnected, startReachability } from './reachability'
import * as network from '@/platform/network'

test('nothing watches the network before the consent, and one subscription is enough', () => {
  let report: (connected: boolean) => void = () => {}
  const watch = jest.spyOn(network, 'watchNetwork').mockImplementation(onChange => {
    report = onChange
    return () => {}
  })
  startReachability()
  expect(watch).not.toHaveBeenCalled()

  emitAppEvent('agreePrivacy')
  emitAppEvent('agreePrivacy')
  expect(watch).toHaveBeenCalledTimes(1)
  expect(isConnected()).toBe(false)
  report(true)
  expect(isConnected()).toBe(true)
})
