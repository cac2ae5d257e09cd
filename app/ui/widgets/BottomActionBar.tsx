/*
 * Turns a list of actions into buttons of equal width in a `BottomBar`. The joined titles are the
 * bar's step: going from 'Save,Begin' to 'Begin' stops presses for a moment, while a new handler
 * or busy state under the same titles does not.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { BottomBar } from './BottomBar'
import { Button, type ButtonKind } from './Button'

type BottomAction = {
  /** Names the button: no two of a bar are the same. */
  readonly title: string
  readonly kind?: ButtonKind
  readonly isBusy?: boolean
  /**
   * Without it the button still looks enabled, and a press does nothing.
   */
  readonly onPressCallBack?: () => void
}

type Props = { readonly actions: readonly BottomAction[]; readonly style?: StyleProp<ViewStyle> }

/** The buttons at the foot of a detail screen. They share its width. */
export function BottomActionBar({ actions, style }: Props) {
  // Also the border's colour, so that no line shows on top of the bar.
  const backgroundColor = schemeColor(appTheme.background.primary, 'vhBgLayout')
  return (
    <BottomBar
      height={84}
      step={actions.map(({ title }) => title).join()}
      borderColor={backgroundColor}
      backgroundColor={backgroundColor}
      style={style}
    >
      {actions.map(({ title, kind = 'secondary', isBusy, onPressCallBack }) => (
        <Button
          key={title}
          kind={kind}
          text={title}
          isBusy={isBusy}
          onClick={() => onPressCallBack?.()}
          style={styles.button}
          textStyle={styles.text}
        />
      ))}
    </BottomBar>
  )
}

/**
 * No theme colours in here, so one sheet serves both schemes.
 */
const styles = StyleSheet.create({
  button: { flex: 1, minHeight: 45 },
  text: { fontSize: 15 },
})
