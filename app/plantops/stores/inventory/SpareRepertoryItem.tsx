/*
 * Draws the card of one stock count: a header with a start button and a toggle, and below it two
 * tabs with the parts that wait and those that are counted. The card has no state of its own;
 * which tab is chosen, whether it is open and what the rows contain all come from the owner. User
 * input goes back through callbacks, which `useSteady` wraps so that the memoised `InventoryPart`
 * is not drawn again for nothing.
 */
import { useEffect, useMemo, useRef, type ComponentProps } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { screenHeight } from '@/app/core/common/commonUtils'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { Button } from '@/app/ui/widgets/Button'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { InventoryStatus } from '../../common/plantOpsEnums'
import { InventoryPart, type PartCallbacks } from './InventoryPart'
import type { SpareListSection } from './spareRepertoryDetailData'

export { SpareRepertoryStatus } from './spareRepertoryStatus'

/**
 * The place in this list is the index of the tab, and `inventoryIndex` uses the same count, so the
 * order here decides which list a tab shows.
 */
const TABS = [
  { title: '待盘点', value: 0 },
  { title: '已完成', value: 1 },
]
/**
 * Taken from the tab bar for this kind of tab, so `onSwitchItem` keeps the signature that the bar
 * expects.
 */
type Tabs = ComponentProps<typeof TabSwitchBar<(typeof TABS)[number]>>

/**
 * The section's own fields are props here, so an owner can spread a section into the component.
 */
type Props = SpareListSection &
  PartCallbacks & {
    /** 0 shows the parts that wait, 1 those that are counted. */
    readonly inventoryIndex: number
    /**
     * Called by the start button whether the count has begun or not; the owner has to tell the two
     * cases apart.
     */
    readonly onPressStart?: () => void
    /**
     * Gets the type of the section, by which an owner with several sections finds the one to open
     * or close.
     */
    readonly expandCallBack?: (sectionType: SpareListSection['sectionType']) => void
    readonly onSwitchItem?: Tabs['onSwitchItem']
  }

/**
 * The start button appears only with `showStart`, and its text depends on whether the count is
 * still `initial`. `isExpand` falls back to false, so that `aria-expanded` gets a plain boolean.
 */
const Header = ({ icon, title, sectionType, isExpand = false, ...props }: Props) => (
  <View style={styles.header}>
    <Image source={icon} style={styles.icon} accessible={false} />
    <PlainText style={styles.title}>{title}</PlainText>
    {props.showStart && (
      <Button
        kind="secondary"
        text={props.inventoryStatus === InventoryStatus.initial ? '开始盘点' : '正在盘点'}
        onClick={() => props.onPressStart?.()}
        style={styles.start}
        textStyle={styles.startText}
      />
    )}
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      aria-expanded={isExpand}
      onPress={() => props.expandCallBack?.(sectionType)}
      style={styles.toggle}
    >
      <FontIcon
        type={isExpand ? 'up-circle' : 'down-circle'}
        size={16}
        color={schemeColor('#10357E', 'vhTextPrimary')}
      />
    </Pressable>
  </View>
)

/** The same functions at each drawing: a typed digit then draws one part again, and not all. */
function useSteady(callbacks: PartCallbacks): PartCallbacks {
  // Holds the callbacks of the last drawing, and so the owner's newest state; the wrappers look
  // here when they are called and not when they are made.
  const latest = useRef(callbacks)
  // Has no list of dependencies on purpose, so it runs after each drawing. With an empty list the
  // wrappers would go on calling the first callbacks, with outdated data.
  useEffect(() => {
    latest.current = callbacks
  })
  // The empty list of dependencies keeps the same four functions for the life of the component,
  // which is what `memo` compares.
  return useMemo(
    () => ({
      // The wrappers exist even if the owner gave no callback; the call then does nothing.
      onResultTextChange: (...input) => latest.current.onResultTextChange?.(...input),
      onPressSave: (...input) => latest.current.onPressSave?.(...input),
      onPressEdit: (...input) => latest.current.onPressEdit?.(...input),
      onPressCancel: (...input) => latest.current.onPressCancel?.(...input),
    }),
    [],
  )
}

/** The spare parts of one count of the store. Its owner moves them between their states. */
export function SpareRepertoryItem(props: Props) {
  // Each part is keyed by the id of its first row that has one, so an item needs such a row. The
  // owner changes rows in place, so `item` stays the same object; its JSON text in `seen` differs
  // as soon as a row does, and only that part is drawn again.
  const { isExpand, canEdit, inventoryStatus, inventoryIndex, waitData, doneData } = props
  // Spread into the parts in place of the owner's own callbacks, which may be new functions at
  // each drawing.
  const callbacks = useSteady(props)
  // Any index other than 0 shows the counted parts. The index is also the key of the list below,
  // so a change of tab builds the list anew and no input carries over from one tab to the other.
  const items = inventoryIndex === 0 ? waitData : doneData
  // Room around the empty view that grows with the screen: a height of 800 gives 800 / 8 - 20 = 80
  // above and below.
  const space = { marginVertical: screenHeight() / 8 - 20 }
  return (
    <View style={styles.card}>
      <Header {...props} />
      {isExpand && (
        <>
          <TabSwitchBar
            titles={TABS}
            selectedIndex={inventoryIndex}
            normalCol={appTheme.vhTextPrimary}
            selectedCol={appTheme.vhBrandNomarl}
            onSwitchItem={props.onSwitchItem}
          />
          <View key={inventoryIndex} style={styles.list}>
            {items.length === 0 && <EmptyView style={space} />}
            {items.map(item => (
              <InventoryPart
                key={item.find(({ id }) => id !== undefined)?.id}
                item={item}
                seen={JSON.stringify(item)}
                isDone={inventoryIndex === 1}
                canEdit={canEdit}
                inventoryStatus={inventoryStatus}
                {...callbacks}
              />
            ))}
          </View>
        </>
      )}
    </View>
  )
}

/**
 * The card clips what it holds, as its rounded corners would otherwise be covered by the content.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 12,
      marginHorizontal: 10,
      borderRadius: 5,
      overflow: 'hidden',
      backgroundColor: appTheme.vhBgContainer,
    },
    header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 15 },
    icon: { width: 15, height: 15, marginRight: 6 },
    title: { flex: 1, fontSize: 15, fontWeight: 'bold', color: appTheme.vhTextTitle },
    start: {
      minWidth: 68,
      minHeight: 28,
      paddingVertical: 0,
      paddingHorizontal: 4,
      borderColor: schemeColor(appTheme.border, 'vhBorderBase'),
      backgroundColor: appTheme.vhBgLayout,
    },
    startText: {
      fontSize: 14,
      lineHeight: 22,
      fontWeight: 'bold',
      color: appTheme.vhBrandNomarl,
    },
    toggle: { width: 46, height: 44, alignItems: 'center', justifyContent: 'center' },
    list: { marginHorizontal: 15 },
  }),
)
