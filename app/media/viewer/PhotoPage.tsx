/*
 * Draws one photo across the full width of the window, with its caption along the lower edge. The
 * type decides which fields of the record hold the key and the caption.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { Caption } from './Caption'
import type { PhotoPreviewType, PhotoRecord } from './photos'

type Props = {
  readonly rowData: PhotoRecord
  readonly type?: PhotoPreviewType
  readonly render?: boolean
}

/** The room that a title bar takes. */
const BAR = 80

/** One photo with its caption, for a screen that pages by itself. */
export function PhotoPage({ rowData, type, render }: Props) {
  // Follows the window, so a turned phone resizes the page: 400 by 800 leaves 400 by 720 for the
  // photo.
  const { width, height } = useWindowDimensions()
  // The key comes first here; `uri` serves when it is missing or empty.
  const isSingle = type === 'singlePhoto'
  const size = { width, height: height - BAR }
  return (
    <View style={[styles.page, size]}>
      <NetworkImage
        {...size}
        zoomAble
        render={render}
        name={(isSingle ? rowData.ImageId : rowData.PictureId) || rowData.uri}
      />
      <Caption
        text={(isSingle ? rowData.Description : rowData.Content) ?? ''}
        style={styles.caption}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: 'black' },
  caption: { left: 0, right: 0, bottom: 0 },
})
