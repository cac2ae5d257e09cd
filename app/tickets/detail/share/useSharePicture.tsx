import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import type Svg from 'react-native-svg'
import { localStr } from '@/app/core/texts/localization'
import { requestPhotoPermission } from '@/app/media/picker/photoPermission'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene } from '@/app/ui/scene/scene'
import { temporaryPath, writePicture } from '@/platform/files'
import { savePhoto } from '@/platform/photos'
import { shareFile } from '@/platform/share'
import { svgToJpeg } from '@/platform/svgToJpeg'
import type { Said } from './pictureLines'
import { SharedPicture } from './SharedPicture'

const QUALITY = 0.9

/**
 * Shares a picture of what is said: a list draws no more than what is in sight, so that a photo of
 * the screen would lack the rest. Draw the first part; call the second. With `isKept`, the picture
 * stays among the photos of this phone, which asks for the right to that.
 */
export function useSharePicture(
  name: string,
  isKept = false,
): readonly [ReactNode, (said: readonly Said[]) => void] {
  const { showSpinner, hideHud } = useScene()
  const [said, setSaid] = useState<readonly Said[] | null>(null)
  const drawing = useRef<Svg>(null)

  const send = useEffectEvent(async () => {
    showSpinner()
    try {
      const path = temporaryPath(`${name}.jpg`)
      await writePicture(path, await svgToJpeg(drawing.current!, QUALITY))
      if (isKept) void savePhoto(path).catch(error => console.warn('It was not kept.', error))
      hideHud()
      await shareFile(path)
    } catch (error) {
      console.warn('A picture was not shared.', error)
      toast.showError(localStr('app_load_failed'), undefined, 2)
    } finally {
      hideHud()
      setSaid(null)
    }
  })
  useEffect(() => {
    if (said) void send()
  }, [said])

  const share = (next: readonly Said[]) =>
    isKept ? void requestPhotoPermission(() => setSaid(next)) : setSaid(next)
  return [said && <SharedPicture ref={drawing} said={said} />, share]
}
