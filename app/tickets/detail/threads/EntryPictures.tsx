/*
 * Lays out the attachments of an entry as a wrapping grid of square tiles, sized from the window
 * width. A name that passes the image check becomes a pressable tile that opens the photo viewer
 * at that picture; the others become file tiles of the same size.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { AttachmentFileTile } from '@/app/media/attachments/AttachmentFileTile'
import { checkFileNameIsImage } from '@/app/media/attachments/fileTypes'
import { PictureTile } from '@/app/media/cache/PictureTile'
import type { PictureEntry } from '@/app/media/pictures/ticketPicture'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { photosAmong } from '@/app/media/viewer/photos'
import { useScene } from '@/app/ui/scene/scene'

const IN_LINE = 4
const GAP = 10
/**
 * The horizontal margin of 16 in the grid style, counted for both sides; the two have to change
 * together.
 */
const MARGINS = 32
const BORDER = 1

type Props = {
  readonly pictures?: readonly PictureEntry[] | null
  /** All of them, unless given. */
  readonly most?: number
}

/** The pictures and files of a log or a message, four in a line. A tap looks closer. */
export function EntryPictures({ pictures, most }: Props) {
  // Both hooks stand before the early return, because React needs the same hooks in each render.
  const { navigation } = useScene()
  const { width } = useWindowDimensions()
  if (!pictures?.length) return null
  // Rounded down, since a fraction too much would push the fourth tile onto the next line. A width
  // of 375 leaves 375 - 32 - 30 = 313, so each tile is 78 wide.
  const size = Math.floor((width - MARGINS - (IN_LINE - 1) * GAP) / IN_LINE)

  function open(picture: PictureEntry) {
    // Taken from all pictures, not just the `most` that are drawn, so the viewer also gets the
    // photos that the grid cuts off. The index is found by object identity: photosAmong has to
    // hand back the same entry objects.
    const arrPhotos = photosAmong(pictures!)
    const index = arrPhotos.indexOf(picture)
    openPhotos(navigation, 'photo_show', { arrPhotos, index, type: 'ticketDetailPhoto' })
  }
  return (
    <View style={styles.grid}>
      {pictures.slice(0, most).map((picture, index) => {
        const { PictureId, FileName, uri } = picture
        if (!checkFileNameIsImage(FileName))
          return (
            <AttachmentFileTile key={index} item={picture} imageWidth={size} imageHeight={size} />
          )
        return (
          <Pressable
            key={index}
            testID={`thread.picture.${PictureId}`}
            role="button"
            aria-label={FileName || `${localStr('lang_image_picker_title')} ${index + 1}`}
            onPress={() => open(picture)}
          >
            <PictureTile
              imageKey={PictureId}
              uri={uri ?? undefined}
              width={size - 2 * BORDER}
              height={size - 2 * BORDER}
              borderWidth={BORDER}
            />
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: 8, marginHorizontal: 16 },
})
