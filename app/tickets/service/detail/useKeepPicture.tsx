import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import type Svg from 'react-native-svg'
import { requestPhotoPermission } from '@/app/media/picker/photoPermission'
import { say, sayDone } from '@/app/tickets/detail/actions/sayTexts'
import type { Said } from '@/app/tickets/detail/share/pictureLines'
import { SharedPicture } from '@/app/tickets/detail/share/SharedPicture'
import { removeFile, temporaryPath, writePicture } from '@/platform/files'
import { savePhoto } from '@/platform/photos'
import { svgToJpeg } from '@/platform/svgToJpeg'

/**
 * Puts a picture of what is said among the photos of this phone. Draw the first part; call the
 * second. `onKept` follows once the picture is there.
 */
export function useKeepPicture(
  name: string,
  onKept: () => void,
): readonly [ReactNode, (said: readonly Said[]) => void] {
  const [said, setSaid] = useState<readonly Said[] | null>(null)
  const drawing = useRef<Svg>(null)

  const save = useEffectEvent(async () => {
    const path = temporaryPath(`${name}.jpg`)
    try {
      await writePicture(path, await svgToJpeg(drawing.current!))
      await savePhoto(path)
      sayDone('保存图片成功')
      onKept()
    } catch (error) {
      console.warn('A picture was not saved.', error)
      say('保存图片失败')
    } finally {
      setSaid(null)
      void removeFile(path)
    }
  })
  useEffect(() => {
    if (said) void save()
  }, [said])

  const keep = (next: readonly Said[]) => void requestPhotoPermission(() => setSaid(next))
  return [said && <SharedPicture ref={drawing} said={said} />, keep]
}
