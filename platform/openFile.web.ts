import { contentOf, reportedName } from './files.web'
import { download } from './share.web'

/** The browser downloads the file, and offers to open it. */
export async function openFile(path: string, type: string): Promise<void> {
  download(new File([await contentOf(path)], await reportedName(path), { type }))
}
