import { StyleSheet, View } from 'react-native'
import { PhotoField } from '@/app/media/pictures/PhotoField'
import type { PictureList } from '@/app/media/pictures/usePictureList'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { localStr } from '@/modules/inventory-ticket/texts/texts'

const SIZE = 80

/** The one photo of a found device. */
export const DevicePhoto = ({ list }: { readonly list: PictureList }) => (
  <View style={styles.group}>
    <PhotoField
      list={list}
      label={localStr('lang_add_device_group_photo')}
      isRequired
      size={SIZE}
      testID="device.photo"
    >
      <View style={styles.add}>
        <FontIcon type="icon_add" size={36} color={appTheme.vhTextSecondary} />
      </View>
    </PhotoField>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    group: { marginTop: 10 },
    add: {
      width: SIZE,
      height: SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 2,
      borderColor: appTheme.vhBorderBase,
    },
  }),
)
