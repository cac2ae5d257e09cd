import { contentOf, fileExists } from './files.web'

/** As Base64 text; null when the picture is no longer there. Rejects when it can't be read now. */
export async function readPicture(address: string): Promise<string | null> {
  if (!(await fileExists(address))) return null
  const content = await contentOf(address)
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    // "data:image/png;base64," stands before it.
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '')
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(content)
  })
}
