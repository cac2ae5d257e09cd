export async function openLink(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener')
}

// A browser keeps its permissions beside the address: a page cannot lead there.
export async function openAppSettings(): Promise<void> {}
