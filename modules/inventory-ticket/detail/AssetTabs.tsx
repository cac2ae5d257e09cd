import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import { LABEL_SIZE, textWidth } from '@/app/ui/charts/textWidth'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { countChecked } from '@/modules/inventory-ticket/records/assets'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { CHECK_LABELS } from '@/modules/inventory-ticket/texts/labels'
import { localStr } from '@/modules/inventory-ticket/texts/texts'

type Props = {
  readonly assets: readonly InventoryAsset[]
  /** 0 for all, or one of `CHECK`. */
  readonly chosen: number
  readonly onChoose: (state: number) => void
}

const { fontSize } = textRoles.body
const EDGE = 8
const GAP = 12

/** How many devices have each result. Chooses which of them are listed; all five tabs are in sight. */
export function AssetTabs({ assets, chosen, onChoose }: Props) {
  const { width } = useWindowDimensions()
  const tabs = [
    [0, localStr('lang_ticket_detail_device_tab1'), assets.length] as const,
    ...CHECK_LABELS.map(
      ([state, text]) => [state, localStr(text), countChecked(assets, state)] as const,
    ),
  ]
  const needed = textWidth(tabs.map(([, text, count]) => `${text}(${count})`).join(''))
  const room = width - 2 * EDGE - GAP * (tabs.length - 1)
  const lineBreak = (needed * fontSize) / LABEL_SIZE > room ? '\n' : ''
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {tabs.map(([state, text, count]) => {
        const isChosen = state === chosen
        return (
          <Pressable
            key={state}
            testID={`ticket.tab.${state}`}
            accessibilityRole="tab"
            aria-selected={isChosen}
            style={[styles.tab, isChosen && styles.chosen]}
            onPress={() => onChoose(state)}
          >
            <PlainText
              maxFontSizeMultiplier={1.1}
              style={[styles.text, isChosen && styles.chosenText]}
            >
              {`${text}${lineBreak}(${count})`}
            </PlainText>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      paddingHorizontal: EDGE,
      backgroundColor: appTheme.vhBgContainer,
    },
    tab: {
      minHeight: 44,
      justifyContent: 'center',
      borderBottomWidth: 2,
      borderBottomColor: 'transparent',
    },
    chosen: { borderBottomColor: appTheme.vhBrandNomarl },
    text: { ...textRoles.body, textAlign: 'center', color: appTheme.vhTextSecondary },
    chosenText: { color: appTheme.vhBrandNomarl },
  }),
)
