/*
 * Draws one photo or video of the grid, with a tick box in its top right corner and, for a video,
 * its length at the bottom. It keeps no state: the grid says whether it is ticked, and a tap
 * passes the photo back. It is memoized, so a tick elsewhere does not draw it again while its
 * props stay the same.
 */
import { memo } from 'react'
import { Image, Pressable, StyleSheet, Text, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { colors } from '@/app/ui/theme/colors'
import type { LibraryPhoto } from '@/platform/photos'
import { videoLength } from './videoLength'

type Props = {
  readonly photo: LibraryPhoto
  readonly label: string
  readonly size: number
  readonly isSelected: boolean
  /**
   * Gets the photo as its argument, so the grid can give one function to all its cells.
   */
  readonly onPress: (photo: LibraryPhoto) => void
}

/** Only its corner takes taps: a thumb that scrolls the grid ticks nothing. */
export const PhotoLibraryCell = memo(function PhotoLibraryCell(props: Props) {
  const { photo, label, size, isSelected, onPress } = props
  const { uri, type, playableDuration } = photo
  // Later children lie on top: the veil darkens the picture, while length and tick box stay clear
  // above it.
  return (
    <View style={[styles.cell, { width: size, height: size }]}>
      <Image source={{ uri }} style={StyleSheet.absoluteFill} />
      {isSelected && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
      {type === 'video' && playableDuration !== undefined && (
        <Text style={styles.length}>{videoLength(playableDuration)}</Text>
      )}
      <Pressable
        role="checkbox"
        aria-label={label}
        aria-checked={isSelected}
        onPress={() => onPress(photo)}
        style={styles.corner}
      >
        <View style={isSelected ? [styles.box, styles.ticked] : styles.box}>
          {isSelected && <FontIcon type="icon_check" size={15} color="white" />}
        </View>
      </Pressable>
    </View>
  )
})

/**
 * Black at about 27 percent: 0x44 is 68 of 255.
 */
const SHADE = '#00000044'

/**
 * The corner takes taps on 44 by 44 and centres its box, so the smaller ticked box keeps its
 * middle. Within its border of 1 it leaves 16 for the icon of 15.
 */
const styles = StyleSheet.create({
  // Until the photo is drawn; browsers draw none of a video.
  cell: { backgroundColor: colors.LIGHTGRAY },
  veil: { backgroundColor: 'black', opacity: 0.4 },
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  box: {
    width: 20,
    height: 20,
    borderRadius: 2,
    borderWidth: 2,
    borderColor: 'white',
    // White on a white photo would not be seen.
    backgroundColor: SHADE,
  },
  ticked: {
    width: 18,
    height: 18,
    borderWidth: 1,
    borderColor: colors.GREEN,
    backgroundColor: colors.GREEN,
  },
  length: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 12,
    overflow: 'hidden',
    fontSize: 10,
    color: 'white',
    backgroundColor: SHADE,
  },
})
