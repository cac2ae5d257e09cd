import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View, type ImageSourcePropType } from 'react-native'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { amStyleProxy, appTheme, isDarkMode } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { numberOf, pictureOf } from '@/modules/inventory-ticket/records/assets'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { localStr } from '@/modules/inventory-ticket/texts/texts'

type Props = {
  readonly asset: InventoryAsset
  /** At the end of the line. */
  readonly children?: ReactNode
}

const DARK_BUILDING: ImageSourcePropType = require('@/app/images/building_default/placeholder.png')

/** On a narrow phone, the name and number need the room more. */
const NARROW = 360

/** By what one recognises a device. */
export function AssetLine({ asset, children }: Props) {
  const { width } = useWindowDimensions()
  return (
    <View style={styles.line}>
      <View style={styles.picture}>
        <PictureTile
          imageKey={pictureOf(asset)?.key}
          width={width < NARROW ? 54 : 96}
          height={54}
          mode="contain"
          fallback={isDarkMode() ? DARK_BUILDING : undefined}
        />
      </View>
      <View style={styles.texts}>
        <PlainText style={styles.name} numberOfLines={2}>
          {asset.assetName}
        </PlainText>
        <PlainText style={styles.number} numberOfLines={2}>
          {`${localStr('lang_scan_result_label10')}：${numberOf(asset)}`}
        </PlainText>
      </View>
      {children}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    line: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
    picture: { borderRadius: 4, overflow: 'hidden', backgroundColor: appTheme.vhFill4 },
    texts: { flex: 1 },
    name: { ...textRoles.body, fontWeight: 'bold', color: appTheme.vhTextTitle },
    number: { ...textRoles.note, color: appTheme.vhTextSecondary },
  }),
)
