import type { ReactNode } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { requestPhotoPermission } from '@/app/media/picker/photoPermission'
import { ask } from '@/app/tickets/detail/actions/sayTexts'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene } from '@/app/ui/scene/scene'
import { temporaryPath, writePicture } from '@/platform/files'
import { savePhoto } from '@/platform/photos'
import { shareFile } from '@/platform/share'
import { layOut, type Said } from './pictureLines'
import { useDrawing } from './useDrawing'

const QUALITY = 0.9
/** In points. Android ends an app that draws more than 100 MB at once: four bytes for each pixel. */
const MOST_HEIGHT = 4000
const TOO_LONG = '工单内容过长，可能会引起程序的闪退，是否继续分享？'

/**
 * Shares a picture of what is said: a list draws no more than what is in sight, so that a photo of
 * the screen would lack the rest. Draw the first part; call the second. With `isKept`, the picture
 * stays among the photos of this phone, which asks for the right to that. `tooLong` asks the user
 * whether a long picture is worth a risk.
 */
export function useSharePicture(
  name: string,
  { isKept = false, tooLong = TOO_LONG } = {},
): readonly [ReactNode, (said: readonly Said[]) => void] {
  const { showSpinner, hideHud } = useScene()

  const [picture, draw] = useDrawing(async jpeg => {
    try {
      const path = temporaryPath(`${name}.jpg`)
      await writePicture(path, await jpeg(QUALITY))
      if (isKept) void savePhoto(path).catch(error => console.warn('It was not kept.', error))
      hideHud()
      await shareFile(path)
    } catch (error) {
      console.warn('A picture was not shared.', error)
      toast.showError(localStr('app_load_failed'), undefined, 2)
    } finally {
      hideHud()
    }
  })

  const begin = (said: readonly Said[]) => {
    showSpinner()
    draw(said)
  }
  const share = (said: readonly Said[]) => {
    const send = () => (isKept ? void requestPhotoPermission(() => begin(said)) : begin(said))
    if (layOut(said).height <= MOST_HEIGHT) send()
    else ask(tooLong, '取消分享', '继续分享', send)
  }
  return [picture, share]
}
