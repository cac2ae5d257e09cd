/*
 * Shows the state of a device as a small coloured label. The number is first turned into a text
 * and three colours, which the component then lays over its fixed style. A number without a known
 * state gives no badge at all.
 */
import { StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** The codes that the ledger gives the states of a device. */
function badgeOf(status?: number) {
  const theme = appTheme
  // The order is text, border, background; the component takes the colours apart by position, so
  // each case has to keep it.
  const neutral = [theme.vhTextTitle, theme.vhBorderBase, theme.vhFill3] as const
  // Zero is a state of its own, in use, so a missing status must not be turned into 0.
  switch (status) {
    case -1:
      return { text: localStr('lang_asset_status_stop'), colors: neutral }
    case 0:
      return {
        text: localStr('lang_asset_status_using'),
        colors: [theme.vhSuccessNormal, theme.vhSuccessBorder, theme.vhSuccessBg] as const,
      }
    case 2:
      return { text: localStr('lang_asset_status_idle'), colors: neutral }
    case 3:
      return {
        text: localStr('lang_asset_status_transfer'),
        colors: [theme.vhInfoNormal, theme.vhInfoBorder, theme.vhInfoBg] as const,
      }
    case 4:
      return {
        text: localStr('lang_asset_status_repairing'),
        colors: [theme.vhWarningNormal, theme.vhWarningBorder, theme.vhWarningBg] as const,
      }
    case 5:
      return { text: localStr('lang_asset_status_offline'), colors: neutral }
    default:
      // Reached by 1, by a missing status and by codes that are not listed.
      return undefined
  }
}

export function DeviceBadge({ status }: { readonly status?: number }) {
  const badge = badgeOf(status)
  if (!badge) return null
  const [color, borderColor, backgroundColor] = badge.colors
  return (
    <PlainText style={[styles.badge, { color, borderColor, backgroundColor }]}>
      {badge.text}
    </PlainText>
  )
}

/**
 * The hidden overflow clips the background to the rounded corners.
 */
const styles = StyleSheet.create({
  badge: {
    ...textRoles.note,
    overflow: 'hidden',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 4,
  },
})
