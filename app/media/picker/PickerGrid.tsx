import { useEffect, useState, type ComponentProps } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { choosePhotos, watchPhotos } from '@/platform/photos'
import type { CellAction } from './ActionCell'
import { PhotoLibraryGrid } from './PhotoLibraryGrid'
import type { PickedImage } from './pickedImages'
import { takePhoto } from './takePhoto'

type Props = Omit<ComponentProps<typeof PhotoLibraryGrid>, 'actions'> & {
  /** The user has selected the photos that the app may see, and can select others. */
  readonly isSelection: boolean
  readonly onTaken: (images: readonly PickedImage[]) => void
}

/** The library behind a cell that takes a photo and, where it is a selection, one that changes it. */
export function PickerGrid({ isSelection, onTaken, ...grid }: Props) {
  const [selections, setSelections] = useState(0)
  const refill = () => setSelections(count => count + 1)
  useEffect(() => (isSelection ? watchPhotos(refill) : undefined), [isSelection])

  const actions: CellAction[] = [
    {
      testID: 'picker.camera',
      icon: 'camera',
      text: localStr('lang_image_take_photo'),
      onPress: () => void takePhoto(onTaken),
    },
  ]
  if (isSelection) {
    actions.push({
      testID: 'picker.choose',
      icon: 'icon_add',
      text: localStr('app_choose_photos'),
      onPress: () => void choosePhotos().then(refill),
    })
  }
  return <PhotoLibraryGrid key={selections} {...grid} actions={actions} />
}
