/*
 * Checks the text and button shown for the camera, and that an unknown kind gets no button to
 * carry the callback.
 */
import { systemAlert } from '@/platform/alerts'
import { PERMISSION_ALERT_TYPE, PermissionAlert } from './PermissionAlert'

jest.mock('@/platform/alerts')
// Fixes the language, since the expected texts are the Chinese ones.
jest.mock('@/platform/language', () => ({ getInterfaceLocale: () => 'zh-Hans-CN' }))

test('says what the permission is for, and goes on with its button', () => {
  const ask = jest.fn()
  new PermissionAlert(PERMISSION_ALERT_TYPE.TPYE_CAMERA, ask).show()
  expect(systemAlert).toHaveBeenCalledWith(
    '',
    '系统需要获取相机权限，以完成扫描二维码和拍照等功能。',
    [{ text: '确定', onPress: ask }],
  )
})

test('an unknown kind never goes on', () => {
  new PermissionAlert('PERMISSION_ALERT_MICROPHONE', jest.fn()).show()
  expect(systemAlert).toHaveBeenLastCalledWith('', '')
})
