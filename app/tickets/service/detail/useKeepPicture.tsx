import type { ReactNode } from 'react'
import { requestPhotoPermission } from '@/app/media/picker/photoPermission'
import { say, sayDone } from '@/app/tickets/detail/actions/sayTexts'
import type { Said } from '@/app/tickets/detail/share/pictureLines'
import { useDrawing } from '@/app/tickets/detail/share/useDrawing'
import { removeFile, temporaryPath, writePicture } from '@/platform/files'
import { savePhoto } from '@/platform/photos'

/**
 * Puts a picture of what is said among the photos of this phone. Draw the first part; call the
 * second. `onKept` follows once the picture is there.
 */
export function useKeepPicture(
  name: string,
  onKept: () => void,
): readonly [ReactNode, (said: readonly Said[]) => void] {
  const [picture, draw] = useDrawing(async jpeg => {
    const path = temporaryPath(`${name}.jpg`)
    try {
      await writePicture(path, await jpeg())
      await savePhoto(path)
      sayDone('保存图片成功')
      onKept()
    } catch (error) {
      console.warn('A picture was not saved.', error)
      say('保存图片失败')
    } finally {
      void removeFile(path)
    }
  })
  return [picture, said => void requestPhotoPermission(() => draw(said))]
}
