import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** What every row of a form can say of itself. */
export type RowProps = {
  readonly label?: string
  readonly isRequired?: boolean
  /** Behind the label, less strong. */
  readonly labelNote?: string
  /** Why the value is not taken; its room is there before. */
  readonly error?: string
  readonly testID?: string
}

type Props = RowProps & {
  readonly isFocused?: boolean
  /** Below the value, while there is no error. */
  readonly note?: string
  readonly children: ReactNode
}

/** The frame of a row: the label and the value on one line, the message, and a hairline. */
export function FormRow({ label, isRequired, labelNote, error, isFocused, ...props }: Props) {
  const { note, testID, children } = props
  return (
    <View testID={testID} style={styles.row}>
      <View style={styles.line}>
        {!!label && (
          <PlainText style={styles.label}>
            {isRequired && <PlainText style={styles.error}>* </PlainText>}
            {label}
            {labelNote && <PlainText style={styles.labelNote}> {labelNote}</PlainText>}
          </PlainText>
        )}
        {children}
      </View>
      <PlainText
        accessibilityLiveRegion="polite"
        style={[styles.message, error ? styles.error : undefined]}
      >
        {error || note}
      </PlainText>
      <View style={[styles.rule, isFocused && styles.focusedRule, !!error && styles.wrongRule]} />
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { paddingTop: 16, backgroundColor: appTheme.vhBgContainer },
    line: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: 16 },
    label: {
      ...textRoles.row,
      flexShrink: 1,
      maxWidth: '50%',
      marginRight: 16,
      color: appTheme.vhTextTitle,
    },
    labelNote: { color: appTheme.vhTextDisabled },
    // With its edges as high as the room above the label, so that a row without one is centred.
    message: {
      minHeight: 14,
      marginTop: -3,
      marginBottom: 5,
      marginHorizontal: 16,
      fontSize: 12,
      lineHeight: 14,
      textAlign: 'right',
      color: appTheme.vhTextSecondary,
    },
    error: { color: appTheme.vhErrorNormal },
    // It grows over the message's room, and moves nothing.
    rule: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      left: 16,
      height: StyleSheet.hairlineWidth,
      backgroundColor: appTheme.vhBorderSplit,
    },
    focusedRule: { height: 2, backgroundColor: appTheme.vhBrandNomarl },
    wrongRule: { height: 2, backgroundColor: appTheme.vhErrorNormal },
  }),
)
