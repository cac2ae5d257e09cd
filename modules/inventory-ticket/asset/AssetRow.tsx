import { memo } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { checkOf } from '@/modules/inventory-ticket/records/assets'
import { CHECK } from '@/modules/inventory-ticket/records/codes'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { AssetLine } from './AssetLine'
import { CheckMark } from './CheckMark'

type Props = {
  readonly asset: InventoryAsset
  /** The user may check it here. */
  readonly canCheck: boolean
  readonly onPress: (asset: InventoryAsset) => void
  readonly onLongPress: (asset: InventoryAsset) => void
}

/** A device of a stocktaking, and what is said of it. */
export const AssetRow = memo(function AssetRow({ asset, canCheck, ...props }: Props) {
  const state = checkOf(asset)
  return (
    <Pressable
      testID={`ticket.asset.${asset.assetId}`}
      role={canCheck ? 'button' : undefined}
      disabled={!canCheck}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={() => props.onPress(asset)}
      onLongPress={() => props.onLongPress(asset)}
    >
      <AssetLine asset={asset}>
        {state !== CHECK.open && <CheckMark state={state} />}
        {state === CHECK.open && canCheck && (
          <PlainText style={styles.check}>{localStr('lang_ticket_detail_device_check')}</PlainText>
        )}
      </AssetLine>
    </Pressable>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      paddingVertical: 12,
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.6 },
    check: { ...textRoles.body, color: appTheme.vhBrandNomarl },
  }),
)
