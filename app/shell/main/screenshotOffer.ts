import { askPermission } from '@/app/ui/dialogs/askPermission'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { isGranted } from '@/platform/isGranted'
import { openAppSettings } from '@/platform/links'
import { checkPermission } from '@/platform/permissions'
import { photoSavedSince } from '@/platform/screenshots'
import { shareFile } from '@/platform/share'

let isBusy = false
let isRefused = false
let lastOffered: string | null = null

function offerSettings(): void {
  const message = '请在手机的"设置"中，允许Amperio访问您的存储'
  const buttons = [{ text: '取消' }, { text: '允许', onPress: () => void openAppSettings() }]
  modalAlert.alert('', message, buttons, { cancelable: false })
}

/** Asks once: whoever has refused is not asked again at every screenshot. */
async function isAllowed(): Promise<boolean> {
  const ask = isRefused ? checkPermission : askPermission
  if (isGranted(await ask('photoRead'))) return true
  if (!isRefused) offerSettings()
  isRefused = true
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
