import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { toast } from '@/app/ui/dialogs/toast'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { writeClipboard } from '@/platform/clipboard'

export const Tiles = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.tiles}>{children}</View>
)

/** Where a long name may go on in the next line. */
const WORD_END = /[a-z](?=[A-Z])|[_.-]/g

type Props = { readonly name: string; readonly value?: string; readonly children: ReactNode }

/** A drawing with its name; a tap copies the name. */
export function Tile({ name, value, children }: Props) {
  const copy = async () => {
    await writeClipboard(name)
    toast.showSuccess(name, undefined, 1)
  }
  return (
    <Pressable role="button" style={styles.tile} onPress={copy}>
      {children}
      <Text style={styles.name}>{name.replace(WORD_END, '$&\u200b')}</Text>
      {!!value && <Text style={styles.value}>{value}</Text>}
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // A grid, which only browsers have, keeps the tiles of the last row in their columns.
    tiles: {
      display: 'grid',
      gridTemplateColumns: 'repeat(auto-fill, minmax(104px, 1fr))',
      marginHorizontal: 8,
    } as object,
    tile: { minHeight: 44, alignItems: 'center', gap: 4, padding: 8 },
    name: { fontSize: 11, textAlign: 'center', color: appTheme.vhTextPrimary },
    value: { fontSize: 10, textAlign: 'center', color: appTheme.vhTextSecondary },
  }),
)
