export async function openLink(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener')
}

// A browser keeps its permissions beside the address: a page cannot lead there.
export async function openAppSettings(): Promise<void> {}

let isOpeningTaken = false

/** Hands on the page's own address, once: another one loads the page anew. */
export function watchLinks(onLink: (address: string) => void): () => void {
  if (!isOpeningTaken) onLink(location.href)
  isOpeningTaken = true
  return () => {}
}
