/*
 * Draws a year between two arrows and reports each press to its owner. It holds no state: a press
 * calls onChange with the neighbouring year, and the number on screen changes once that year comes
 * back as a prop. The present year is read from the clock on render, so the forward arrow opens up
 * after New Year with the next render.
 */
import dayjs from 'dayjs'
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly year: number; readonly onChange: (year: number) => void }

export const thisYear = (): number => dayjs().year()

/** Steps through the years, up to the present one. */
export function YearPicker({ year, onChange }: Props) {
  const arrow = (step: 1 | -1) => {
    // Going back has no bound. In 2026, a shown 2026 closes the forward arrow and 2025 leaves it
    // open.
    const isDisabled = step === 1 && year >= thisYear()
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localStr(step === 1 ? 'app_next_year' : 'app_previous_year')}
        disabled={isDisabled}
        hitSlop={{ top: 8, bottom: 8 }}
        style={styles.arrow}
        onPress={() => onChange(year + step)}
      >
        <FontIcon
          type={step === 1 ? 'icon_arrow_right' : 'icon_arrow_left'}
          size={16}
          color={isDisabled ? appTheme.vhTextDisabled : appTheme.vhTextPrimary}
        />
      </Pressable>
    )
  }
  return (
    <View style={styles.row}>
      {arrow(-1)}
      <PlainText style={styles.year}>{year}</PlainText>
      {arrow(1)}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // The arrow ends where the card's content does.
    row: { flexDirection: 'row', alignItems: 'center', marginRight: -10 },
    arrow: { width: 36, height: 28, alignItems: 'center', justifyContent: 'center' },
    year: { ...textRoles.body, color: appTheme.vhTextPrimary },
  }),
)
