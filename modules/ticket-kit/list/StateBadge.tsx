import { StyleSheet } from 'react-native'
import { stateLabel } from '@/modules/ticket-kit/texts/labels'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { STATE } from '@/modules/ticket-kit/records/codes'

type Look = readonly [border: string, ground: string, ink: string]

const GREY: Look = ['#888', '#f2f2f2', '#888']

function lookOf(state?: number): Look {
  const theme = appTheme
  switch (state) {
    case STATE.toDo:
      return [theme.vhBorderBase, theme.vhFill3, theme.vhTextTitle]
    case STATE.inProgress:
      return [theme.vhInfoNormal, theme.vhInfoBg, theme.vhInfoNormal]
    case STATE.submitted:
      return [theme.vhWarningBorder, theme.vhWarningBg, theme.vhWarningNormal]
    case STATE.rejected:
      return [theme.vhErrorBorder, theme.vhErrorBg, theme.vhErrorNormal]
    case STATE.completed:
      return [theme.vhBrandNomarl, theme.vhBrandBg, theme.vhBrandNomarl]
    default:
      return GREY
  }
}

export function StateBadge({ state }: { readonly state?: number }) {
  const [borderColor, backgroundColor, color] = lookOf(state)
  return (
    <PlainText style={[styles.badge, { borderColor, backgroundColor, color }]} numberOfLines={1}>
      {stateLabel(state)}
    </PlainText>
  )
}

const styles = StyleSheet.create({
  badge: {
    flexShrink: 0,
    overflow: 'hidden',
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 4,
    fontSize: 12,
    lineHeight: 16,
  },
})
