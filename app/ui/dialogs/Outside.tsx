import { StyleSheet, View } from 'react-native'

type Props = { readonly testID: string; readonly onTouch?: () => void }

/**
 * What a sheet or panel leaves of the dimmed screen. Not a button: keyboards and screen readers
 * should begin with the content.
 */
export const Outside = ({ testID, onTouch }: Props) => (
  <View
    testID={testID}
    style={styles.rest}
    onStartShouldSetResponder={() => true}
    onResponderRelease={() => onTouch?.()}
  />
)

const styles = StyleSheet.create({ rest: { flex: 1 } })
