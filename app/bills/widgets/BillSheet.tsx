import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { ActionSheetModal } from '@/app/ui/dialogs/ActionSheetModal'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges } from '@/platform/edges'

type Props = {
  readonly title: string
  readonly maxHeight: number
  readonly onCancel: () => void
  readonly children: ReactNode
}

/** On a phone that lies on its side, too, a tap above the sheet closes it. */
const ABOVE = 64

/** What the bills offer to choose from slides up from below. Its owner closes it. */
export function BillSheet({ title, maxHeight, onCancel, children }: Props) {
  const { top, bottom } = useEdges()
  const room = useWindowDimensions().height - top - ABOVE
  return (
    <ActionSheetModal modalVisible onCancel={onCancel}>
      <View
        style={[
          styles.panel,
          { maxHeight: Math.min(maxHeight + bottom, room), paddingBottom: bottom },
        ]}
      >
        <PlainText accessibilityRole="header" style={styles.title}>
          {title}
        </PlainText>
        {children}
      </View>
    </ActionSheetModal>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    panel: { flexShrink: 1, backgroundColor: appTheme.vhBgElevated },
    title: {
      ...textRoles.heading,
      paddingVertical: 12,
      paddingHorizontal: 16,
      textAlign: 'center',
      color: appTheme.vhTextTitle,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderBase,
    },
  }),
)
