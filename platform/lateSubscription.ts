/** A subscription whose library loads first. It may be ended before that. */
export function lateSubscription(subscribe: () => Promise<() => void>): () => void {
  const started = subscribe().catch(error => {
    console.warn('A service of the phone cannot be watched.', error)
    return () => {}
  })
  return () => void started.then(stop => stop())
}
