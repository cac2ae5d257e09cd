import { useCallback, useEffect, useRef, useState, type ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import type { ToolbarContent } from '@/app/ui/widgets/ToolbarFrame'
import { compressPictures } from '@/platform/compressPictures'
import type { LibraryPhoto, PhotoQuery } from '@/platform/photos'
import { PhotoAccess } from './PhotoAccess'
import { titleWithCount, toggle, type PickedImage } from './pickedImages'
import { PickerGrid } from './PickerGrid'

export type ImagePickerInputs = {
  /** How many photos may be ticked. */
  readonly max?: number
  /** "All" lists videos too. */
  readonly assetType?: PhotoQuery['kinds']
  /** Hands over smaller copies. */
  readonly compressImage?: boolean
}

type Images = readonly PickedImage[]

type Props = ImagePickerInputs & {
  /** Gets the ticked photos, or one just taken, alone. It closes the picker, as `onBack` does. */
  readonly done: (images: Images) => void
  readonly onBack: () => void
  /** The album to show; none shows the whole library. Another album takes all ticks away. */
  readonly groupName?: string
  /** How the title calls the album. */
  readonly album?: string
  readonly titleClick?: () => void
  /** The ticket modules have a title bar of their own. */
  readonly Bar?: ComponentType<ToolbarContent>
}

const NONE: Images = []

/** Chooses photos of the phone's library, or takes one. */
export function ImagePickerView(props: Props) {
  const { max = 100, assetType, compressImage, done, onBack, groupName, titleClick } = props
  const { Bar = Toolbar, album = localStr('lang_image_picker_title') } = props

  const [chosen, setChosen] = useState(NONE)
  const [shownAlbum, setShownAlbum] = useState(groupName)
  if (shownAlbum !== groupName) {
    setShownAlbum(groupName)
    setChosen(NONE)
  }
  const press = useCallback(
    (photo: LibraryPhoto) => setChosen(images => toggle(images, photo, max)),
    [max],
  )

  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])
  const [isFinishing, setFinishing] = useState(false)
  async function finish() {
    setFinishing(true)
    const images = compressImage ? await compressPictures(chosen) : chosen
    if (isOpen.current) done(images)
  }

  return (
    <View style={styles.page}>
      <Bar
        title={titleWithCount(album, chosen.length, max)}
        titleClick={titleClick}
        navIcon="back"
        onIconClicked={onBack}
        actions={[
          {
            label: localStr('lang_toolbar_ok'),
            onPress: () => void finish(),
            isDisabled: isFinishing,
            testID: 'picker.done',
          },
        ]}
      />
      <PhotoAccess>
        {(loadPhotos, isSelection) => (
          <PickerGrid
            loadPhotos={loadPhotos}
            isSelection={isSelection}
            assetType={assetType}
            groupName={groupName}
            selected={chosen}
            onPress={press}
            onTaken={images => {
              // The camera has made it small already.
              if (isOpen.current && chosen.length < max) done(images)
            }}
          />
        )}
      </PhotoAccess>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({ page: { flex: 1, backgroundColor: appTheme.vhBgContainer } }),
)
