import { StyleSheet, useWindowDimensions } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'

export type BillButton = {
  /** Names the button: no two of a bar are the same. */
  readonly title: string
  readonly isOutlined?: boolean
  readonly isDisabled?: boolean
  readonly onPress: () => void
}

/** A phone on its side has little room for the bill above the buttons. */
const LOW = 480

/** The foot of a bill. Without a button there is none. */
export function BillButtons({ buttons }: { readonly buttons: readonly BillButton[] }) {
  const isLow = useWindowDimensions().height < LOW
  if (buttons.length === 0) return null
  return (
    <BottomBar
      step={buttons.map(({ title }) => title).join()}
      style={isLow ? styles.lowBar : styles.bar}
    >
      {buttons.map(({ title, isOutlined, isDisabled, onPress }) => (
        <Button
          key={title}
          text={title}
          disabled={isDisabled}
          onClick={onPress}
          style={[styles.button, isOutlined && styles.outlined]}
          textStyle={[styles.text, isOutlined && styles.outlinedText]}
        />
      ))}
    </BottomBar>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: { paddingVertical: 12 },
    lowBar: { paddingVertical: 4 },
    button: { flex: 1, minHeight: 46, paddingHorizontal: 2, borderRadius: 2 },
    outlined: { backgroundColor: appTheme.vhBgContainer },
    text: { fontSize: 16 },
    outlinedText: { color: appTheme.vhBrandNomarl },
  }),
)
