import { emitAppEvent } from '@/app/core/common/appEvents'
import { isConnected, startReachability, untilConnected } from './reachability'
import * as network from '@/platform/network'

test('nothing watches the network before the consent, and one subscription is enough', async () => {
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

  const goOn = jest.fn()
  const waiting = untilConnected(60_000).then(goOn)
  report(false)
  await Promise.resolve()
  expect(goOn).not.toHaveBeenCalled()
  report(true)
  await waiting
  expect(isConnected()).toBe(true)
})
