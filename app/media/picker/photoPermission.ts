import { Platform } from 'react-native'
import { askPermission } from '@/app/ui/dialogs/askPermission'
import { afterInteractions } from '@/platform/afterInteractions'
import { systemAlert } from '@/platform/alerts'
import { isGranted } from '@/platform/isGranted'
import { openAppSettings } from '@/platform/links'

/**
 * For a feature that saves a picture into the phone's photo library, or reads one there. One of the
 * two callbacks runs, whatever happens.
 */
export async function requestPhotoPermission(
  onGranted: () => void = () => {},
  onDenied: () => void = () => {},
): Promise<void> {
  const isIphone = Platform.OS === 'ios'
  const answer = await askPermission(isIphone ? 'photoRead' : 'photoWrite').catch(error => {
    console.warn('The photo library cannot be asked for.', error)
  })
  if (!answer) return onDenied()
  if (isGranted(answer)) return isIphone ? afterInteractions(onGranted) : onGranted()

  const guarded = isIphone ? '相册' : '存储'
  systemAlert('', `请在手机的"设置"中，允许Amperio访问您的${guarded}`, [
    { text: '取消', onPress: onDenied },
    {
      text: '允许',
      onPress: () => {
        onDenied()
        void openAppSettings()
      },
    },
  ])
}
