/*
 * Draws one picture of an editor as a tile that can be pressed, and lays the state of its upload
 * over it: a dark layer with a spinner while it waits, a retry layer once it has failed. What the
 * presses do is up to the caller.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { RetryLayer } from '@/app/media/attachments/RetryLayer'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import type { EditedPicture } from './pictureList'

type Props = {
  readonly entry: EditedPicture
  readonly label: string
  readonly size: number
  readonly onPress: () => void
  /**
   * The retry layer gets it too, so a long press still works on a failed picture.
   */
  readonly onLongPress: () => void
  readonly onRetry: () => void
}

const BORDER = 1

/** One picture of an editor, with how far its upload is. */
export function EditedPictureTile(props: Props) {
  const { entry, label, size, onPress, onLongPress, onRetry } = props
  const { id, picture, status } = entry
  const { key, uri } = picture
  // The border takes one point on each side: a size of 80 leaves 78 for the picture.
  const inside = size - 2 * BORDER
  return (
    <View>
      <Pressable
        testID={`pictures.tile.${id}`}
        role="button"
        aria-label={label}
        onPress={onPress}
        onLongPress={onLongPress}
      >
        <PictureTile
          imageKey={key}
          uri={uri}
          width={inside}
          height={inside}
          borderWidth={BORDER}
          spinner="untilRefused"
        />
      </Pressable>
      {status === 'waiting' && (
        <View pointerEvents="none" style={styles.layer}>
          <LoadingView />
        </View>
      )}
      {status === 'failed' && <RetryLayer onRetry={onRetry} onLongPress={onLongPress} />}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: '#00000066' },
})
