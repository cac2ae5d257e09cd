/*
 * Shows a title, a close button and scrolling content in a modal sheet. The caller owns the open
 * state: the button and the modal's own cancel both just call onClose, and the sheet stays until
 * isOpen turns false.
 */
import type { ReactNode } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { ActionSheetModal } from '@/app/ui/dialogs/ActionSheetModal'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges } from '@/platform/edges'

type Props = {
  readonly isOpen: boolean
  readonly title: string
  readonly onClose: () => void
  readonly children: ReactNode
}

/**
 * The least padding under the content, for screens with little or no inset at the bottom.
 */
const LEAST_BELOW = 16

/** Something to read at the foot of the screen. */
export function TitledSheet({ isOpen, title, onClose, children }: Props) {
  // The larger of the two counts, not their sum: an inset of 34 gives 34, an inset of 0 gives 16.
  const { bottom } = useEdges()
  return (
    <ActionSheetModal modalVisible={isOpen} onCancel={onClose}>
      <View style={[styles.panel, { paddingBottom: Math.max(bottom, LEAST_BELOW) }]}>
        <View style={styles.header}>
          <PlainText accessibilityRole="header" style={styles.title}>
            {title}
          </PlainText>
          <Pressable
            testID="sheet.close"
            role="button"
            aria-label={localStr('app_close')}
            hitSlop={14}
            onPress={onClose}
          >
            <FontIcon type="icon_close" size={17} color={appTheme.vhTextPrimary} />
          </Pressable>
        </View>
        <ScrollView style={styles.content}>{children}</ScrollView>
      </View>
    </ActionSheetModal>
  )
}

/**
 * Short content keeps the sheet low because the scroll view does not grow, and past a height of
 * 450 it scrolls. The panel may shrink where the screen offers less. The title takes the free
 * width of the header, which holds the close button at the right edge.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    panel: {
      flexShrink: 1,
      paddingTop: 8,
      paddingHorizontal: 16,
      borderTopLeftRadius: 12,
      borderTopRightRadius: 12,
      backgroundColor: appTheme.vhBgElevated,
    },
    header: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
    },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
    content: { maxHeight: 450, flexGrow: 0, marginTop: 8 },
  }),
)
