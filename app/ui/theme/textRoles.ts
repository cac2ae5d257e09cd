import type { TextStyle } from 'react-native'

/**
 * What a text is for, and how large that makes it. The phone enlarges both numbers as its user has
 * set. The colour is the screen's: `{ ...textRoles.body, color: appTheme.vhTextPrimary }`.
 */
export const textRoles = {
  /** The number that a card is about. */
  figure: { fontSize: 30, lineHeight: 38, fontWeight: 'bold' },
  /** The name of a page or of the thing that it shows. */
  title: { fontSize: 20, lineHeight: 28, fontWeight: 'bold' },
  /** The name of a section, a card or a dialog. */
  heading: { fontSize: 16, lineHeight: 24, fontWeight: 'bold' },
  /** What a row, a field or a button says. */
  row: { fontSize: 16, lineHeight: 24 },
  /** Text to read. */
  body: { fontSize: 14, lineHeight: 22 },
  /** Times, units and other things beside. */
  note: { fontSize: 12, lineHeight: 20 },
} as const satisfies Record<string, TextStyle>
