import type { ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useEdges } from '@/platform/edges'

const GAP = 16

type Props = { readonly style?: ViewStyle; readonly children: ReactNode }

/** Fills the window and centres a box in what notches and bars leave of it. */
export function DialogCentre({ style, children }: Props) {
  const { top, bottom } = useEdges()
  const room = { paddingTop: top + GAP, paddingBottom: bottom + GAP }
  return (
    // A browser puts the focus on the first thing that takes it: the dialog, not one of its links.
    <View tabIndex={-1} style={[styles.centre, room, style]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  centre: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
