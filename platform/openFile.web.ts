import { contentOf } from './files.web'
import { download } from './share.web'

/** The browser downloads the file, and offers to open it. */
export async function openFile(path: string, type: string): Promise<void> {
  const content = (await contentOf(path)) as File
  download(new File([content], content.name, { type }))
}
