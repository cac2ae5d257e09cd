/*
 * Offers one place for each kind of picture on the low-voltage side and reports every change to
 * the form. useLogPictures holds the pictures as a flat list of tiles, in which the name of a tile
 * says to which place it belongs. On the way in, the form's pictures become named tiles; on the
 * way out, the names become keys again and inPlace restores the fixed order.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { EditedPictureTile } from '@/app/media/pictures/EditedPictureTile'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { ask } from '@/app/tickets/detail/actions/sayTexts'
import { ofTile, toTile } from '@/app/tickets/service/log/logPictures'
import { useLogPictures } from '@/app/tickets/service/log/useLogPictures'
import { SETTING_PICTURES, type SettingPicture } from '@/app/tickets/service/model/serviceRecords'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { inPlace, type Pictures } from './settingForm'

/**
 * Used both in the size of a tile and in the style of the grid, as is GAP. The two uses must
 * agree, or two tiles no longer fill a row.
 */
const MARGIN = 16
const GAP = 16
/**
 * Pairs of a place and its title, in the order in which they are shown. The cast is needed because
 * Object.entries types its keys as plain strings.
 */
const SLOTS = Object.entries(SETTING_PICTURES) as readonly (readonly [SettingPicture, string])[]

type Props = {
  readonly ticketId: Id
  /**
   * A place without a picture may be missing here or null; both are skipped.
   */
  readonly start: Pictures
  /**
   * Gets all the pictures there are now, not only the one that changed. The flag is passed on from
   * useLogPictures, and the editor cannot be finished while it is false.
   */
  readonly onChange: (pictures: Pictures, isComplete: boolean) => void
}

/** A place for each photo of the low-voltage side. A tap chooses or shows it, a long press removes it. */
export function SettingPictures({ ticketId, start, onChange }: Props) {
  const { navigation } = useScene()
  const { width } = useWindowDimensions()
  // Two tiles to a row: a width of 390 gives (390 - 32 - 16) / 2 = 171. Rounding down matters,
  // since a row even slightly too wide would wrap after the first tile.
  const size = Math.floor((width - 2 * MARGIN - GAP) / 2)
  // The name of a picture is its place.
  const list = useLogPictures({
    ticketId,
    start: SLOTS.flatMap(([name]) => {
      // The name comes after the fields of toTile, so the place wins over a name that the tile may
      // bring along. Without it the picture would not be found for its place below.
      const picture = start[name]
      return picture ? { ...toTile(picture), name } : []
    }),
    // The list may be in the order in which pictures were added. Keyed by name and passed through
    // inPlace, the same pictures give the same order of keys in the form.
    onChange: (stored, isComplete) =>
      onChange(
        inPlace(Object.fromEntries(stored.map(picture => [picture.name, ofTile(picture)]))),
        isComplete,
      ),
  })

  // The name is fixed when the picker opens, so the chosen picture goes to the place that was
  // tapped.
  const pick = (name: SettingPicture) =>
    openImagePicker(navigation, {
      max: 1,
      compressImage: true,
      // A place holds one picture, so at most the first is taken, whatever the picker returns. An
      // empty choice adds an empty list.
      dataChanged: images => list.add(images.slice(0, 1).map(({ uri }) => ({ uri, name }))),
    })
  return (
    <View style={styles.grid}>
      {SLOTS.map(([name, title]) => {
        // A place that has an entry shows its tile and no add button, so the picture has to be
        // removed before another can be chosen for that place.
        const entry = list.entries.find(({ picture }) => picture.name === name)
        return (
          <View key={name} style={{ width: size }}>
            {entry ? (
              <EditedPictureTile
                entry={entry}
                label={title}
                size={size}
                onPress={() =>
                  openPhotos(navigation, 'photo_show', {
                    arrPhotos: [
                      { PictureId: entry.picture.key, uri: entry.picture.uri, Content: title },
                    ],
                    index: 0,
                    type: 'servicePhoto',
                    canEdit: false,
                  })
                }
                onLongPress={() =>
                  ask('删除这张图片吗？', '取消', '删除', () => list.remove(entry.id))
                }
                onRetry={() => list.retry(entry.id)}
              />
            ) : (
              <Pressable
                testID={`setting.${name}`}
                role="button"
                aria-label={title}
                style={[styles.add, { height: size }]}
                onPress={() => pick(name)}
              >
                <FontIcon type="icon_add" size={24} color={appTheme.vhTextSecondary} />
              </Pressable>
            )}
            <PlainText style={styles.title}>{title}</PlainText>
          </View>
        )
      })}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    grid: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      gap: GAP,
      padding: MARGIN,
      backgroundColor: appTheme.vhBgContainer,
    },
    add: {
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 2,
      borderColor: appTheme.vhBorderBase,
      backgroundColor: appTheme.vhFill4,
    },
    title: {
      ...textRoles.body,
      marginTop: 6,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
  }),
)
