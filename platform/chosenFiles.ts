/** A browser names the files of its user by "blob:" addresses, which say nothing about them. */
const files = new Map<string, File>()

/** The file stays at hand until the page is closed. */
export function addressOf(file: File): string {
  const address = URL.createObjectURL(file)
  files.set(address, file)
  return address
}

export const fileAt = (address: string): File | undefined => files.get(address)

type Choice = { readonly accept: string; readonly multiple?: boolean; readonly capture?: string }

/** Opens the browser's own chooser; no files when the user closed it. */
export const chooseFiles = (choice: Choice) =>
  new Promise<readonly File[]>(resolve => {
    // It opens only within seconds after a press, and tells nobody when it does not.
    if (navigator.userActivation?.isActive === false) return resolve([])
    const input = Object.assign(document.createElement('input'), { type: 'file', ...choice })
    input.onchange = () => resolve(Array.from(input.files ?? []))
    input.oncancel = () => resolve([])
    input.click()
  })
