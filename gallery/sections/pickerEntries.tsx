/*
 * Shows the image picker as the app opens it, and its grid alone on made-up libraries. The first
 * lists the file names of whatever the picker reports. The grid asks a `LoadPhotos` function page
 * by page, so one loader can stand for a large library and another for a failing one, with no real
 * photos needed.
 */
import { useState } from 'react'
import { useWindowDimensions } from 'react-native'
import type { PickerInputs } from '@/app/media/picker/ImagePicker'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { PhotoLibraryGrid } from '@/app/media/picker/PhotoLibraryGrid'
import type { LoadPhotos } from '@/app/media/picker/photoPages'
import { toggle, type PickedImage } from '@/app/media/picker/pickedImages'
import { useScene } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { Entry } from '../entry'
import { samplePictures } from '../samplePictures'
import { Held, Open, Page, Row, say } from '../samples'

function OpenPicker() {
  const { navigation } = useScene()
  // Each report of the picker replaces this list; nothing is added to an earlier choice.
  const [images, setImages] = useState<readonly PickedImage[]>([])
  const open = (inputs: Omit<PickerInputs, 'dataChanged'>) => {
    openImagePicker(navigation, { ...inputs, dataChanged: setImages })
  }
  return (
    <Row>
      <Open text={say('Up to nine photos', '最多九张图片')} onPress={() => open({ max: 9 })} />
      <Open
        text={say('One photo or video', '一张图片或一个视频')}
        onPress={() => open({ max: 1, assetType: 'All' })}
      />
      <PlainText testID="gallery.picked" style={{ color: appTheme.vhTextPrimary }}>
        {images.map(({ filename }) => filename).join('\n')}
      </PlainText>
    </Row>
  )
}

const PHONE = 390
const NAMES = ['cabinet', 'plate', 'cells']

/** The samples over and over, every tenth as if it were a video. */
const loadSamples: LoadPhotos = async ({ first, after }) => {
  // `after` is the `endCursor` of the page before, and its absence means the start. With `first`
  // 60 and `after` "60" the page covers places 60 to 119.
  const start = Number(after ?? 0)
  const photos = Array.from({ length: first }, (_, index) => {
    // Counts through the whole library, not the page. Place 9 gives "cabinet-10.svg", since 9 % 3
    // is 0, and counts as a video. The place in the uri keeps it unique although only three
    // pictures repeat.
    const place = start + index
    const name = NAMES[place % NAMES.length]!
    return {
      uri: `${samplePictures.held(name)}#${place}`,
      filename: `${name}-${place + 1}.svg`,
      type: place % 10 === 9 ? ('video' as const) : ('photo' as const),
      playableDuration: place * 3,
    }
  })
  // With pages of 100, the one starting at 1900 is the last, since 2000 < 2000 is false.
  return { photos, endCursor: String(start + first), hasNextPage: start + first < 2000 }
}

/**
 * Makes the rejection at each call; one made at module load would be rejected before anybody
 * listens.
 */
const loadNothing: LoadPhotos = () => Promise.reject(new Error('A sample of a failure.'))

function Grid({ loadPhotos }: { readonly loadPhotos: LoadPhotos }) {
  // Page and grid share this width: 390 in a window of 1200, 360 in one of 360.
  const width = Math.min(PHONE, useWindowDimensions().width)
  return (
    <Page style={{ width, height: 400 }}>
      <Held start={[] as readonly PickedImage[]}>
        {(chosen, hold) => (
          <PhotoLibraryGrid
            loadPhotos={loadPhotos}
            containerWidth={width}
            selected={chosen}
            onPress={photo => hold(toggle(chosen, photo, 9))}
          />
        )}
      </Held>
    </Page>
  )
}

export const pickerEntries: readonly Entry[] = [
  {
    name: 'ImagePicker',
    about: 'Chooses photos, or takes one. A browser has no photo library: files fill it first.',
    states: () => <OpenPicker />,
  },
  {
    name: 'PhotoLibraryGrid',
    about: 'The photos of the picker.',
    states: () => ({
      '2,000 photos and videos': <Grid loadPhotos={loadSamples} />,
      'the library cannot be read': <Grid loadPhotos={loadNothing} />,
    }),
  },
]
