import { KLVAppInfo } from '@/platform/appInfo'
import { onAppEvent } from '@/app/core/common/appEvents'
import { appInfo } from './appInfo'
import { secureStore } from './secureStore'

jest.mock('@/platform/appInfo', () => ({
  KLVAppInfo: {
    getAppInfo: async () => ({ versionName: '2.3.0', gaodeKey: 'k', somethingElse: 1 }),
    enableTrace: jest.fn(),
  },
}))

test('keeps of the build information what the app uses', () => {
  expect(appInfo.get()).toMatchObject({ versionName: '2.3.0', gaodeKey: 'k' })
  expect(appInfo.get()).not.toHaveProperty('somethingElse')
})

test('remembers both consents', async () => {
  const agreed = jest.fn()
  onAppEvent('agreePrivacy', agreed)
  appInfo.enableTrace(false)
  appInfo.agreePrivacy()
  expect(KLVAppInfo.enableTrace).toHaveBeenCalledWith('false')
  expect(agreed).toHaveBeenCalledTimes(1)
  await expect(appInfo.isTraceEnabled()).resolves.toBe('false')
  await expect(secureStore.privacyState()).resolves.toBe(true)
})
