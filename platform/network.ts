import NetInfo from '@react-native-community/netinfo'

/** Reports every change of the connection, and the present state once. */
export function watchNetwork(onChange: (isConnected: boolean) => void): () => void {
  return NetInfo.addEventListener(state => onChange(state.isConnected === true))
}
