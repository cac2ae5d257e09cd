import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'

export type SheetStyles = {
  readonly card: ViewStyle
  readonly title: ViewStyle
  readonly titleText: TextStyle
  /** The rows scroll in it when they don't fit. */
  readonly list: ViewStyle
  readonly row: ViewStyle
  /** Of each row but the first: the line above it. */
  readonly nextRow: ViewStyle
  readonly rowText: TextStyle
  readonly selectedText: TextStyle
  readonly button: ViewStyle
  readonly buttonText: TextStyle
}

/** How sheets look in the app; a module with a look of its own hands in its own. */
export const sheetStyles: SheetStyles = amStyleProxy(() => {
  const box = schemeColor('white', 'vhBgElevated')
  const line = schemeColor('#E4EAF3', 'vhBorderSplit')
  const strong: TextStyle = {
    fontSize: 14,
    fontWeight: 'bold',
    color: schemeColor('#333', 'vhTextTitle'),
  }
  return StyleSheet.create({
    card: { borderRadius: 2, backgroundColor: box },
    title: { minHeight: 49, marginHorizontal: 15, borderBottomWidth: 1, borderColor: line },
    titleText: strong,
    list: { maxHeight: 245 },
    row: { minHeight: 49, marginHorizontal: 15 },
    nextRow: { borderTopWidth: 1, borderColor: line },
    rowText: { fontSize: 14, color: schemeColor('#999', 'vhTextSecondary') },
    selectedText: strong,
    button: { borderRadius: 2, backgroundColor: box },
    buttonText: strong,
  })
})
