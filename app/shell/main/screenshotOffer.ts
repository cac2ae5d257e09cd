import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { PERMISSION_ALERT_TYPE, PermissionAlert } from '@/app/ui/dialogs/PermissionAlert'
import { openAppSettings } from '@/platform/links'
import { askToReadPhotos, mayReadPhotos } from '@/platform/permissions'
import { photoSavedSince } from '@/platform/photos'
import { shareFile } from '@/platform/share'

let isBusy = false
let isRefused = false
let lastOffered: string | null = null

const explain = () =>
  new Promise<void>(resolve =>
    new PermissionAlert(PERMISSION_ALERT_TYPE.TPYE_PHOTO_READ, resolve).show(),
  )

function offerSettings(): void {
  const message = '请在手机的"设置"中，允许Amperio访问您的存储'
  const buttons = [{ text: '取消' }, { text: '允许', onPress: () => void openAppSettings() }]
  modalAlert.alert('', message, buttons, { cancelable: false })
}

/** Asks once: whoever has refused is not asked again at every screenshot. */
async function isAllowed(): Promise<boolean> {
  if (await mayReadPhotos()) return true
  if (isRefused) return false
  await explain()
  if (await askToReadPhotos()) return true
  isRefused = true
  offerSettings()
  return false
}

async function offer(takenAt: number): Promise<void> {
  if (!(await isAllowed())) return
  const address = await photoSavedSince(takenAt)
  if (!address || address === lastOffered) return
  lastOffered = address
  if (address.toLowerCase().includes('screen')) await shareFile(address)
}

/** Opens the share sheet for the screenshot that was just taken; each is offered once. */
export async function offerScreenshot(takenAt: number): Promise<void> {
  if (isBusy) return
  isBusy = true
  try {
    await offer(takenAt)
  } catch (error) {
    console.warn('The screenshot was not offered for sharing.', error)
  } finally {
    isBusy = false
  }
}
