import { useState, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { getLanguage } from '@/app/core/texts/localization'
import { useWatched, watched } from '@/app/core/common/watched'
import { appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'

/** What a screen would hand in, in the language of the texts around it. */
export const say = (en: string, zh: string): string => (getLanguage() === 'zh' ? zh : en)

type HeldProps<T> = {
  readonly start: T
  readonly children: (value: T, hold: (value: T) => void) => ReactNode
}

/** Keeps a value, as the owner of a widget does. */
export function Held<T>({ start, children }: HeldProps<T>) {
  const [value, setValue] = useState(start)
  return children(value, setValue)
}

/** A row for what doesn't fill the width by itself. */
export const Row = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
)

type BoxProps = { readonly style?: StyleProp<ViewStyle>; readonly children: ReactNode }

/** Room for what fills its parent; on the ground that pages have behind their cards. */
export const Page = ({ style, children }: BoxProps) => (
  <View style={[styles.page, { backgroundColor: appTheme.vhBgLayout }, style]}>{children}</View>
)

type OpenProps = { readonly text: string; readonly onPress: () => void }

export const Open = ({ text, onPress }: OpenProps) => (
  <Button text={text} onClick={onPress} kind="secondary" textStyle={styles.open} />
)

type Draw = (isOpen: boolean, close: () => void) => ReactNode

const opened = watched<{ readonly draw: Draw; readonly isOpen: boolean } | null>(null)

type OwnerProps = { readonly text: string; readonly children: Draw }

/** A button for what its owner shows and hides. */
export const Owner = ({ text, children }: OwnerProps) => (
  <Open text={text} onPress={() => opened.set({ draw: children, isOpen: true })} />
)

/** Draws it over the whole screen: a sheet dims no more than its parent. */
export function Opened() {
  const now = useWatched(opened)
  return now?.draw(now.isOpen, () => opened.set({ ...now, isOpen: false }))
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 16,
  },
  page: { overflow: 'hidden' },
  open: { fontSize: 14 },
})
