/*
 * Lays pictures out as square tiles, sized by the window's width, and opens the whole set full
 * screen at the tile that was pressed. Without pictures it draws nothing.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { PictureTile } from '@/app/media/cache/PictureTile'
import type { TicketPicture } from './ticketPicture'
import { useOpenPictures } from './useOpenPictures'

const COLUMNS = 4
/** A card's margins and padding, and the room between the tiles. */
const BESIDE = 86
const BORDER = 1

/** The pictures of a log or remark, to be looked at closely. */
export function PictureGrid({ pictures }: { readonly pictures?: readonly TicketPicture[] | null }) {
  const openPictures = useOpenPictures()
  const { width } = useWindowDimensions()
  // Rounded down, so that four tiles do not outgrow their row: a width of 390 gives (390 - 86) / 4
  // = 76 for a tile, and 74 for the picture inside its border.
  const size = Math.floor((width - BESIDE) / COLUMNS) - 2 * BORDER
  // Stands after the hooks, which React needs to run in the same order at each render.
  if (!pictures?.length) return null
  return (
    <View style={styles.grid}>
      {pictures.map(({ key, uri, name }, index) => (
        <Pressable
          key={index}
          testID={`pictures.${index}`}
          role="button"
          aria-label={name || `${localStr('lang_image_picker_title')} ${index + 1}`}
          onPress={() => openPictures(pictures, index)}
        >
          <PictureTile
            imageKey={key}
            uri={uri}
            width={size}
            height={size}
            borderWidth={BORDER}
            spinner="untilRefused"
          />
        </Pressable>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
})
