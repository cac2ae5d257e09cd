/*
 * Draws the text with a limit on its lines, measures the result, and folds it if it is too high.
 * An arrow below the folded text then lifts the limit.
 */
import { useState } from 'react'
import {
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
} from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { LinkedText } from './LinkedText'

type Props = { readonly text: string; readonly lines: number }

/** A long text shows its first lines, until the user unfolds it. Web addresses in it open. */
export function FoldedText({ text, lines }: Props) {
  // Layout heights grow with the user's font size, so the limit must too.
  const { fontScale } = useWindowDimensions()
  // Moves only forwards, from whole to folded to unfolded.
  const [state, setState] = useState<'whole' | 'folded' | 'unfolded'>('whole')

  // One line more than fit is enough to know that the text is too long.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    // Half a line of slack absorbs rounding. With 3 lines at scale 1 the limit is 3.5 × 22 = 77:
    // three lines are 66 high and stay, four are 88 and fold.
    const most = (lines + 0.5) * textRoles.body.lineHeight * fontScale
    if (state === 'whole' && nativeEvent.layout.height > most) setState('folded')
  }
  // `undefined` means no limit.
  const shown = { whole: lines + 1, folded: lines, unfolded: undefined }[state]
  return (
    <View>
      <LinkedText style={styles.text} numberOfLines={shown} onLayout={measure}>
        {text}
      </LinkedText>
      {state === 'folded' && (
        <Pressable
          testID="text.unfold"
          role="button"
          aria-label={localStr('app_more')}
          hitSlop={8}
          style={styles.more}
          onPress={() => setState('unfolded')}
        >
          <FontIcon type="icon_arrow_down" size={16} color={appTheme.vhBrandNomarl} />
        </Pressable>
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    more: { height: 28, alignItems: 'center', justifyContent: 'flex-end' },
  }),
)
