import { Pressable, ScrollView, StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useRoomBelow } from '@/platform/edges'

export type BoxLocationInputs = {
  readonly rowData: {
    readonly boxLocation?: string | null
    /** Absent until it is known. */
    readonly building?: { readonly Name?: string | null }
  }
  /** Pictures of the place, by storage key. */
  readonly images: readonly string[]
}

const TILE = 120
const BORDER = 1

/** How to find a distribution box: its building, the place in words, and pictures of it. */
export function SwitchBoxLocationView(props: SceneProps & BoxLocationInputs) {
  const { rowData, images, ...screen } = props
  const { boxLocation, building } = rowData
  const paddingBottom = useRoomBelow() + 16
  const show = (index: number) =>
    openPhotos(screen.navigation, 'photo_show', {
      index,
      arrPhotos: images.map(PictureId => ({ PictureId })),
      canEdit: false,
    })
  return (
    <Screen {...screen} title="位置详情">
      <ScrollView style={styles.page} contentContainerStyle={{ paddingBottom }}>
        <PlainText style={styles.building}>
          <FontIcon type="icon_asset_location" size={17} color={appTheme.vhTextTitle} />
          {building?.Name ? `  ${building.Name}` : ''}
        </PlainText>
        {!!boxLocation && <PlainText style={styles.place}>{boxLocation}</PlainText>}
        {images.length > 0 && (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.pictures}
          >
            {images.map((key, index) => (
              <Pressable
                key={index}
                testID={`assets.place.${index}`}
                role="button"
                aria-label={`${localStr('lang_image_picker_title')} ${index + 1}`}
                style={styles.tile}
                onPress={() => show(index)}
              >
                <PictureTile imageKey={key} width={TILE - 2 * BORDER} height={TILE - 2 * BORDER} />
              </Pressable>
            ))}
          </ScrollView>
        )}
      </ScrollView>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { backgroundColor: appTheme.vhBgContainer },
    building: { ...textRoles.heading, margin: 16, marginBottom: 0, color: appTheme.vhTextTitle },
    place: {
      ...textRoles.body,
      marginTop: 10,
      marginHorizontal: 16,
      color: appTheme.vhTextSecondary,
    },
    pictures: { columnGap: 16, padding: 16 },
    tile: {
      borderWidth: BORDER,
      borderRadius: 6,
      borderColor: appTheme.vhBorderSplit,
      overflow: 'hidden',
    },
  }),
)
