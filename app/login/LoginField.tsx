/*
 * Draws one row of the login form, with an icon, an input and optional controls, and a line for an
 * error below it. The text stays with the caller; props that are not used here, ref among them,
 * pass on to the input.
 */
import { useEffect, type ReactNode, type Ref } from 'react'
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type TextInput,
  type TextInputProps,
} from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { announce } from '@/platform/announce'

type Props = TextInputProps & {
  readonly ref?: Ref<TextInput>
  readonly icon: ImageSourcePropType
  /** Why the service did not take what was typed. */
  readonly hint?: string
  /** Controls at the end of the row. */
  readonly children?: ReactNode
}

export function LoginField({ icon, hint = '', children, ...input }: Props) {
  // Speaks when the hint changes, not on every render. Clearing it is silent, and the same hint is
  // spoken again only after it was cleared in between.
  useEffect(() => {
    if (hint) announce(hint)
  }, [hint])

  // The spread stands last, so a caller can override the defaults above it. The hint line stays
  // mounted when empty and keeps its height of 18, so the form does not jump when an error
  // appears.
  return (
    <>
      <View style={styles.row}>
        <Image source={icon} style={styles.icon} />
        <PlainTextInput
          accessibilityLabel={input.placeholder}
          placeholderTextColor={appTheme.vhTextDisabled}
          autoCapitalize="none"
          autoCorrect={false}
          spellCheck={false}
          style={styles.input}
          {...input}
        />
        {children}
      </View>
      <PlainText
        testID={hint ? 'login.hint' : undefined}
        accessibilityLiveRegion="polite"
        style={styles.hint}
      >
        {hint}
      </PlainText>
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: 1,
      borderColor: appTheme.vhBorderBase,
    },
    icon: { width: 14, height: 14 },
    input: {
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      marginHorizontal: 10,
      paddingVertical: 0,
      fontSize: 15,
      color: appTheme.vhTextTitle,
    },
    hint: { minHeight: 18, fontSize: 13, color: appTheme.vhErrorColor },
  }),
)
