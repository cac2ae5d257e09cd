/*
 * Draws a scrolling column of texts and reports the one that is pressed. The caller filters
 * beforehand and passes the result, with `null` and an empty array meaning different things. A
 * press goes from the row through `onChoose` straight to the caller, and nothing is remembered
 * here about what was picked.
 */
import { memo, useCallback } from 'react'
import { FlatList, Pressable, StyleSheet, Text, type ColorValue } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { useRoomBelow } from '@/platform/edges'

type Props = {
  /** `null` when a search found nothing. */
  readonly choices: readonly string[] | null
  readonly noMatchText: string
  /** A row above the choices for what is not among them. */
  readonly manualInput?: {
    readonly text: string
    readonly color: ColorValue
    readonly onPress: () => void
  }
  /** Without it, the list is only read. */
  readonly onChoose?: (choice: string) => void
}

export function ChoiceList({ choices, noMatchText, manualInput, onChoose }: Props) {
  const paddingBottom = useRoomBelow()
  // Its identity changes with `onChoose` alone, so a caller that passes a steady function keeps
  // the memoised rows from being drawn again.
  const renderItem = useCallback(
    ({ item }: { item: string }) => <ChoiceRow choice={item} onChoose={onChoose} />,
    [onChoose],
  )
  // Keys are places in the list, so the same text may occur twice. The "no match" text appears for
  // `null` only: an empty array, say before any data came, leaves the space blank.
  return (
    <FlatList
      style={styles.list}
      contentContainerStyle={[styles.content, { paddingBottom }]}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      data={choices}
      keyExtractor={(_, index) => String(index)}
      renderItem={renderItem}
      ListHeaderComponent={
        manualInput ? (
          <Pressable accessibilityRole="button" style={styles.input} onPress={manualInput.onPress}>
            <Text style={[styles.inputText, { color: manualInput.color }]}>{manualInput.text}</Text>
          </Pressable>
        ) : null
      }
      ListEmptyComponent={choices ? null : <Text style={styles.noMatch}>{noMatchText}</Text>}
    />
  )
}

type RowProps = { readonly choice: string; readonly onChoose?: (choice: string) => void }

const ChoiceRow = memo(function ChoiceRow({ choice, onChoose }: RowProps) {
  // Stays undefined without `onChoose`, and the row then loses its button role and is disabled
  // together with its handler.
  const press = onChoose && (() => onChoose(choice))
  return (
    <Pressable
      accessibilityRole={press && 'button'}
      disabled={!press}
      style={styles.row}
      onPress={press}
    >
      <Text style={styles.text}>{choice}</Text>
    </Pressable>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    list: { flex: 1 },
    content: { paddingTop: 10 },
    input: {
      minHeight: 56,
      marginBottom: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: appTheme.vhBgContainer,
    },
    inputText: { fontSize: 17 },
    row: {
      minHeight: 56,
      justifyContent: 'center',
      paddingHorizontal: 16,
      paddingVertical: 12,
      backgroundColor: appTheme.vhBgContainer,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
    },
    text: { fontSize: 17, color: appTheme.vhTextTitle },
    noMatch: {
      marginTop: 20,
      fontSize: 14,
      textAlign: 'center',
      color: appTheme.vhTextSecondary,
    },
  }),
)
