import { useState, type ComponentProps } from 'react'
import { localStr } from '@/app/shell/texts/localization'
import { choosePhotos } from '@/platform/photos'
import type { CellAction } from './ActionCell'
import { PhotoLibraryGrid } from './PhotoLibraryGrid'
import type { PickedImage } from './pickedImages'
import { takePhoto } from './takePhoto'

type Props = Omit<ComponentProps<typeof PhotoLibraryGrid>, 'actions'> & {
  readonly onTaken: (images: readonly PickedImage[]) => void
}

/** The library behind a cell that takes a photo and, in a browser, one that fills the library. */
export function PickerGrid({ onTaken, ...grid }: Props) {
  const [fillings, setFillings] = useState(0)
  const actions: CellAction[] = [
    {
      testID: 'picker.camera',
      icon: 'photo',
      text: localStr('lang_image_take_photo'),
      onPress: () => void takePhoto(onTaken),
    },
  ]
  if (choosePhotos) {
    actions.push({
      testID: 'picker.choose',
      icon: 'icon_add',
      text: localStr('lang_image_picker_from_photos'),
      onPress: () => void choosePhotos?.().then(() => setFillings(fillings + 1)),
    })
  }
  return <PhotoLibraryGrid key={fillings} {...grid} actions={actions} />
}
