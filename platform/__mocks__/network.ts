type Listener = (isConnected: boolean) => void
const listeners = new Set<Listener>()
let connected = true

export function watchNetwork(onChange: Listener): () => void {
  listeners.add(onChange)
  onChange(connected)
  return () => void listeners.delete(onChange)
}

/** For tests: the phone loses or finds its network. */
export function setConnected(isConnected: boolean): void {
  connected = isConnected
  listeners.forEach(listener => listener(isConnected))
}
