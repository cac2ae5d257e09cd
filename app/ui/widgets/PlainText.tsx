import { StyleSheet, Text, type TextProps } from 'react-native'

/** A text that always shows its parent's background. */
export function PlainText({ style, ...props }: TextProps) {
  return <Text {...props} style={[style, styles.transparent]} />
}

const styles = StyleSheet.create({ transparent: { backgroundColor: 'transparent' } })
