/** Reports every change of the connection, and the present state once. */
export function watchNetwork(onChange: (isConnected: boolean) => void): () => void {
  const report = () => onChange(navigator.onLine)
  addEventListener('online', report)
  addEventListener('offline', report)
  report()
  return () => {
    removeEventListener('online', report)
    removeEventListener('offline', report)
  }
}
