import { contentOf } from './files.web'

export function download(file: File): void {
  const link = document.createElement('a')
  link.href = URL.createObjectURL(file)
  link.download = file.name
  link.click()
  setTimeout(URL.revokeObjectURL, 60_000, link.href)
}

/** The browser's share sheet, or a download where it has none for files. */
export async function shareFile(address: string): Promise<void> {
  const content = await contentOf(address)
  const name = decodeURIComponent(address.split(/[?#]/, 1)[0]!.split('/').pop() || 'file')
  const file = new File([content], name, { type: content.type })
  if (!navigator.canShare?.({ files: [file] })) return download(file)
  try {
    await navigator.share({ files: [file] })
  } catch (error) {
    // Closing the sheet is a choice, no failure.
    if ((error as DOMException).name !== 'AbortError') throw error
  }
}
