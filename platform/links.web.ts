export async function openLink(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener')
}

// A browser keeps its permissions beside the address: a page cannot lead there.
export async function openAppSettings(): Promise<void> {}

/** Hands on the page's own address: another one loads the page anew. */
export const watchLinks = (onLink: (address: string) => void): void => onLink(location.href)
