import NetInfo from '@react-native-community/netinfo'

/** Reports every change of the connection, and the present state once. */
export function watchNetwork(onChange: (isConnected: boolean) => void): () => void {
  // On iPhones the library would ask a search engine every minute whether the internet is there.
  NetInfo.configure({ reachabilityShouldRun: () => false })
  return NetInfo.addEventListener(state => onChange(state.isConnected === true))
}
