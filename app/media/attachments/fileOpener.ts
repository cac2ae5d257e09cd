import { toast } from '@/app/ui/dialogs/toast'
import { openFile as handOver } from '@/platform/openFile'
import { typeOf } from './fileTypes'

const NOTICE_SECONDS = 5

const sayItDidNotOpen = () => toast.showError('无法打开此文件', undefined, NOTICE_SECONDS)

/** Opens a file of this phone in the app that the user has for it. */
export async function openFile(
  path: string,
  extension: string,
  onError: () => void = sayItDidNotOpen,
): Promise<void> {
  try {
    await handOver(path, typeOf(extension), extension)
  } catch (error) {
    console.warn('No app opened the file.', error)
    onError()
  }
}
