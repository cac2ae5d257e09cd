import { Alert } from 'react-native'

export type SystemAlertButton = { readonly text: string; readonly onPress?: () => void }

/** The phone's own alert. It closes by its buttons only; without any, it has the phone's default one. */
export function systemAlert(
  title: string,
  message: string,
  buttons?: readonly SystemAlertButton[],
): void {
  Alert.alert(title, message, buttons && [...buttons], { cancelable: false })
}
