/*
 * Lays the camera picture over the whole page and a half-transparent mask on top of it, which
 * leaves a clear square in the middle. The mask is made of plain views: a shade above, a shade
 * below, and between them a row with a shade on either side of the window. The camera view is
 * mounted only while the page is open, and gets the caller's props except for the style.
 */
import { StyleSheet, View } from 'react-native'
import { CodeCamera, type CodeCameraProps } from '@/platform/CodeCamera'

type Props = Omit<CodeCameraProps, 'style'> & {
  /** Without the camera, the frame stands on black. */
  readonly isOpen: boolean
}

/** The camera behind a shade with a clear window. Codes beside the window are read too. */
export function BarcodeCamera({ isOpen, ...camera }: Props) {
  return (
    <View style={styles.page}>
      {isOpen ? <CodeCamera {...camera} style={StyleSheet.absoluteFill} /> : null}
      <View style={styles.shade} />
      <View style={styles.row}>
        <View style={styles.shade} />
        <View style={styles.window}>
          <View style={[styles.corner, styles.top, styles.left]} />
          <View style={[styles.corner, styles.top, styles.right]} />
          <View style={[styles.corner, styles.bottom, styles.left]} />
          <View style={[styles.corner, styles.bottom, styles.right]} />
        </View>
        <View style={styles.shade} />
      </View>
      <View style={styles.shade} />
    </View>
  )
}

/**
 * Height of the middle row and width of the window, so the shades share what is left: on a page
 * 400 wide, 100 on each side.
 */
const WINDOW = 200
const LINE = 2

/**
 * A corner has a colour but no border width of its own. It shows just the two edges that its pair
 * of side styles gives a width.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'black' },
  shade: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  row: { flexDirection: 'row', height: WINDOW },
  window: { width: WINDOW },
  corner: { position: 'absolute', width: 30, height: 30, borderColor: 'white' },
  top: { top: 0, borderTopWidth: LINE },
  bottom: { bottom: 0, borderBottomWidth: LINE },
  left: { left: 0, borderLeftWidth: LINE },
  right: { right: 0, borderRightWidth: LINE },
})
