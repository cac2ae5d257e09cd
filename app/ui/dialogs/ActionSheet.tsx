import { Pressable, StyleSheet, View } from 'react-native'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { useEdges } from '@/platform/edges'
import { ActionSheetButton } from './ActionSheetButton'
import { ActionSheetModal } from './ActionSheetModal'
import { SheetRows } from './SheetRows'
import { sheetStyles, type SheetStyles } from './sheetStyles'

/** Owners add fields of their own; `onSelect` gets the very record. */
type ActionSheetItem = { readonly title: string; readonly select?: boolean }

type Props<Item extends ActionSheetItem> = {
  readonly modalVisible: boolean
  readonly title?: string
  readonly arrActions: readonly Item[]
  readonly onSelect: (item: Item) => void
  readonly onCancel: () => void
  readonly buttonText?: string
  readonly styles?: SheetStyles
}

/** Choices over a cancel button. Its owner hides it, in both callbacks. */
export function ActionSheet<Item extends ActionSheetItem>({
  modalVisible,
  title,
  arrActions,
  onSelect,
  onCancel,
  buttonText,
  styles = sheetStyles,
}: Props<Item>) {
  const { bottom } = useEdges()
  // Menus mark all of their items or none; only a mark on some of them tells of a choice.
  const isChoice = arrActions.some(item => item.select) && arrActions.some(item => !item.select)
  const drawRow = (item: Item, index: number) => (
    <Pressable
      key={index}
      testID={`dialogs.sheet.item.${index}`}
      accessibilityRole="button"
      aria-selected={isChoice && item.select}
      style={({ pressed }) => pressed && layout.pressed}
      onPress={() => onSelect(item)}
    >
      <View style={[layout.band, styles.row, index > 0 && styles.nextRow]}>
        <PlainText
          // Grey are the others beside a chosen row. In a menu without a choice, grey would look disabled.
          style={[layout.text, isChoice && !item.select ? styles.rowText : styles.selectedText]}
        >
          {item.title}
        </PlainText>
      </View>
    </Pressable>
  )
  return (
    <ActionSheetModal modalVisible={modalVisible} onCancel={onCancel}>
      <View style={[layout.card, styles.card]}>
        {title ? (
          <View style={[layout.band, styles.title]}>
            <PlainText accessibilityRole="header" style={[layout.text, styles.titleText]}>
              {title}
            </PlainText>
          </View>
        ) : null}
        <SheetRows rows={arrActions} drawRow={drawRow} style={styles.list} />
      </View>
      <ActionSheetButton text={buttonText || '取消'} onPress={onCancel} styles={styles} />
      <View style={{ height: bottom }} />
    </ActionSheetModal>
  )
}

const layout = StyleSheet.create({
  card: { flexShrink: 1, marginHorizontal: 10, marginBottom: 8, overflow: 'hidden' },
  band: { alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
  pressed: { opacity: 0.5 },
})
