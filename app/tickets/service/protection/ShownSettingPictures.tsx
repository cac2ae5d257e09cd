/*
 * Shows the recorded pictures of the low-voltage side in rows of two and opens them in the viewer.
 * The places that have a picture are first gathered into one list of tiles with titles. Both the
 * grid and the viewer use this list, so the index of a tapped tile also fits in the viewer.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { GreenLabel } from '@/app/tickets/detail/widgets/ticketBadges'
import { toTile } from '@/app/tickets/service/log/logPictures'
import {
  SETTING_PICTURES,
  type ProtectionSettingLog,
  type SettingPicture,
} from '@/app/tickets/service/model/serviceRecords'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** A card's margins and padding, and the room between two pictures. */
const BESIDE = 52
/**
 * Counted in the size of a tile and used again as the gap of the grid; the two have to stay equal
 * for two tiles to fit.
 */
const GAP = 16
/**
 * Taken off twice in each direction, so that a picture together with its border is exactly as wide
 * as its column.
 */
const BORDER = 1

/**
 * The images are the whole field of the record and may be missing. The remark is a finished
 * element, made by the card, that stands beside the heading.
 */
type Props = { readonly images: ProtectionSettingLog['Images']; readonly remark: ReactNode }

/** The photos of the low-voltage side, each with what it shows. */
export function ShownSettingPictures({ images, remark }: Props) {
  const { navigation } = useScene()
  const { width } = useWindowDimensions()
  // At a width of 390 this is (390 - 52 - 16) / 2 = 161, which leaves 159 for the picture inside
  // its border.
  const size = Math.floor((width - BESIDE - GAP) / 2)
  // Empty places are stored as null and dropped here, so indexes count only what is shown: with
  // the first place empty, the picture of the second has index 0.
  const shown = Object.entries(images?.Value ?? {}).flatMap(([name, picture]) =>
    picture ? { ...toTile(picture), title: SETTING_PICTURES[name as SettingPicture] } : [],
  )
  // This return has to stay below the hooks, since React needs them called in the same order on
  // each render.
  if (shown.length === 0) return null
  // The viewer gets all the shown pictures, not only the tapped one, and index says where it
  // starts.
  const open = (index: number) =>
    openPhotos(navigation, 'photo_show', {
      arrPhotos: shown.map(({ key, uri, title }) => ({ PictureId: key, uri, Content: title })),
      index,
      type: 'servicePhoto',
      canEdit: false,
    })
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <GreenLabel title="图片" />
        {remark}
      </View>
      <View style={styles.grid}>
        {shown.map(({ key, uri, title }, index) => (
          <Pressable
            key={title}
            role="button"
            aria-label={title}
            style={{ width: size }}
            onPress={() => open(index)}
          >
            <PictureTile
              imageKey={key}
              uri={uri}
              width={size - 2 * BORDER}
              height={size - 2 * BORDER}
              borderWidth={BORDER}
              spinner="untilRefused"
            />
            <PlainText style={styles.title}>{title}</PlainText>
          </Pressable>
        ))}
      </View>
    </View>
  )
}

/**
 * Each column has a fixed width, so a long title wraps beneath its picture and does not widen the
 * row.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    block: { marginTop: 20 },
    header: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 8 },
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: 4 },
    title: {
      ...textRoles.body,
      marginTop: 6,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
  }),
)
