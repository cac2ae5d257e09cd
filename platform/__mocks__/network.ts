export function watchNetwork(onChange: (isConnected: boolean) => void): () => void {
  onChange(true)
  return () => {}
}
