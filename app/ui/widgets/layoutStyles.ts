/*
 * Small style objects with short names, meant to be combined in a style array, where a later one
 * overrides an earlier one. The satisfies clause checks each entry against TextStyle, while as
 * const keeps the exact keys and values for whoever uses them.
 */
import type { TextStyle } from 'react-native'

/**
 * Overlapping borders have to share one colour. Two cells with a border of 1 would show a line of
 * 2; a margin of -1 lays one border over the other, and a second colour would show there.
 */
const TABLE_LINE = '#999'

/** Style atoms for tables. With margins of -1 the borders of neighbouring cells are one line. */
export const layoutStyles = {
  col: { borderWidth: 1, borderColor: TABLE_LINE, marginTop: -1, marginLeft: -1, marginBottom: -1 },
  cel: { borderWidth: 1, borderColor: TABLE_LINE },
  cel2: { borderWidth: 1, borderColor: TABLE_LINE, borderBottomWidth: 0 },
  cel3: {
    borderColor: TABLE_LINE,
    borderRightWidth: 1,
    borderLeftWidth: 0,
    marginLeft: 0,
    marginRight: -1,
  },

  center: { justifyContent: 'center', alignItems: 'center' },
  jc: { justifyContent: 'center' },
  ac: { alignItems: 'center' },
  bt: { justifyContent: 'space-between' },
  r: { flexDirection: 'row' },
  c: { flexDirection: 'column' },

  f: { flex: 1 },
  g1: { flex: 1 },
  g2: { flex: 2 },
  g3: { flex: 3 },
  g4: { flex: 4 },
  g5: { flex: 5 },
  g6: { flex: 6 },
  g7: { flex: 7 },
  g8: { flex: 8 },
  g9: { flex: 9 },
  g10: { flex: 10 },
  g11: { flex: 11 },
  g12: { flex: 12 },

  m8: { margin: 8 },
  m16: { margin: 16 },
  mv16: { marginVertical: 16 },
  mh16: { marginHorizontal: 16 },
  mh0: { marginHorizontal: 0 },
  negL: { marginLeft: -1 },
  negR: { marginRight: -1 },
  negT: { marginTop: -1 },
  negB: { marginBottom: -1 },

  p8: { padding: 8 },
  p16: { padding: 16 },
  pv16: { paddingVertical: 16 },
  ph16: { paddingHorizontal: 16 },
  ph0: { paddingHorizontal: 0 },

  f12: { fontSize: 12 },
  f13: { fontSize: 13 },
  f14: { fontSize: 14 },
  f15: { fontSize: 15 },
  f16: { fontSize: 16 },
  f18: { fontSize: 18 },
  f22: { fontSize: 22 },
  f24: { fontSize: 24 },
} as const satisfies Record<string, TextStyle>
