/*
 * Holds the ticked photos and the current album, and hands the result to the caller. The photo
 * access wrapper supplies the loader, the grid shows the photos and reports presses, and both the
 * done button and the camera end in the same handing over, which calls the caller and then closes
 * the screen. Choosing another album clears the ticks.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { pushScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { compressPictures } from '@/platform/compressPictures'
import type { LibraryPhoto, PhotoQuery } from '@/platform/photos'
import { AlbumList } from './AlbumList'
import { PhotoAccess } from './PhotoAccess'
import { titleWithCount, toggle, type PickedImage } from './pickedImages'
import { PickerGrid } from './PickerGrid'

type Images = readonly PickedImage[]

export type PickerInputs = {
  /** How many photos may be ticked. */
  readonly max?: number
  /** "All" lists videos too. */
  readonly assetType?: PhotoQuery['kinds']
  /** Hands over smaller copies. */
  readonly compressImage?: boolean
  /** Gets the ticked photos, be it none, or one just taken, alone. Going back calls nothing. */
  readonly dataChanged: (images: Images) => void
}

const NONE: Images = []

/** Chooses photos of the phone's library, or takes one. The title opens the albums. */
export function ImagePicker(props: SceneProps & PickerInputs) {
  const { navigation, route, max = 100, assetType, compressImage, dataChanged } = props
  const [chosen, setChosen] = useState(NONE)
  // Undefined stands for the whole library; the title then falls back to the general one.
  const [album, setAlbum] = useState<{ readonly title: string; readonly name: string }>()

  // Works from the latest ticks through the updater and so does not depend on them. It stays the
  // same function from tick to tick, which spares the grid from drawing every cell again.
  const press = useCallback(
    (photo: LibraryPhoto) => setChosen(images => toggle(images, photo, max)),
    [max],
  )
  const openAlbums = () => {
    const changeAlbum = (title: string, name?: string) => {
      // Choosing the album already shown keeps the ticks. For the whole library both names are
      // undefined, which counts as the same.
      if (name === album?.name) return
      setAlbum(name ? { title, name } : undefined)
      setChosen(NONE)
    }
    pushScene(navigation, {
      id: 'imageCategory',
      component: AlbumList,
      passProps: { changeAlbum },
    })
  }

  // Tells whether the picker is still mounted when slow work, such as making copies or taking a
  // photo, comes to its end.
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])
  function handOver(images: Images) {
    // Whoever went back in the meantime gets no call, and no second screen is popped.
    if (!isOpen.current) return
    dataChanged(images)
    navigation.pop()
  }
  const [isFinishing, setFinishing] = useState(false)
  async function finish() {
    // Disables the button before the copies are made, so that another press does not hand over
    // twice.
    setFinishing(true)
    handOver(compressImage ? await compressPictures(chosen) : chosen)
  }

  return (
    <Screen
      navigation={navigation}
      route={route}
      title={titleWithCount(
        album?.title ?? localStr('lang_image_picker_title'),
        chosen.length,
        max,
      )}
      titleClick={openAlbums}
      actions={[
        {
          label: localStr('lang_toolbar_ok'),
          onPress: () => void finish(),
          isDisabled: isFinishing,
          testID: 'picker.done',
        },
      ]}
    >
      <PhotoAccess>
        {(loadPhotos, isSelection) => (
          <PickerGrid
            loadPhotos={loadPhotos}
            isSelection={isSelection}
            assetType={assetType}
            groupName={album?.name}
            selected={chosen}
            onPress={press}
            onTaken={images => {
              // The camera has made it small already.
              if (chosen.length < max) handOver(images)
            }}
          />
        )}
      </PhotoAccess>
    </Screen>
  )
}
