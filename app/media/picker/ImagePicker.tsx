import { useState } from 'react'
import { useScreenLife } from '@/app/ui/scene/backHandler'
import { pushScene, type SceneProps } from '@/app/ui/scene/scene'
import { AlbumList } from './AlbumList'
import { ImagePickerView, type ImagePickerInputs } from './ImagePickerView'
import type { PickedImage } from './pickedImages'

type Props = SceneProps &
  ImagePickerInputs & {
    /** Gets what the user has chosen, be it nothing; not called when the user goes back. */
    readonly dataChanged: (images: readonly PickedImage[]) => void
  }

/** The photo picker as a screen, which closes itself. The title opens the albums. */
export function ImagePicker({ navigation, route, dataChanged, ...inputs }: Props) {
  useScreenLife(navigation, route.id)
  const [album, setAlbum] = useState<{ readonly title: string; readonly name: string }>()

  const close = () => navigation.pop()
  const openAlbums = () => {
    const changeAlbum = (title: string, name?: string) => {
      close()
      setAlbum(name ? { title, name } : undefined)
    }
    const passProps = { changeAlbum, onClose: close }
    pushScene(navigation, { id: 'imageCategory', component: AlbumList, passProps })
  }

  return (
    <ImagePickerView
      {...inputs}
      groupName={album?.name}
      album={album?.title}
      titleClick={openAlbums}
      onBack={close}
      done={images => {
        dataChanged(images)
        close()
      }}
    />
  )
}
