import { isFileName } from '@/app/media/cache/storageKeys'
import { storedAddress } from '@/app/media/cache/storedAddress'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { localStr } from '@/app/core/texts/localization'
import { toast } from '@/app/ui/dialogs/toast'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type SceneProps } from '@/app/ui/scene/scene'
import { fileExists, pathIn } from '@/platform/files'
import { openFile } from './fileOpener'
import { extensionOf, roadOf } from './fileTypes'
import { download } from './keptFiles'

const VideoPlayer = lazyScreen(() => import('./AttachmentVideoPlayer'), 'AttachmentVideoPlayer')

/** A file that belongs to a ticket. */
export type AttachmentItem = {
  /** The storage key. */
  readonly key: string
  /** The file name with its extension. */
  readonly name: string
  /** The file on this phone, while it is not uploaded. */
  readonly uri?: string
}

const NOTICE_SECONDS = 2
const SLOW = 500

const sayToWait = () => toast.showInfo(localStr('lang_loading_waiting'), undefined, NOTICE_SECONDS)

/** Says that something is on its way, from the moment when one wonders, until it is there. */
async function withNotice(work: Promise<void>): Promise<void> {
  let endNotice = () => {}
  const slow = setTimeout(() => {
    endNotice = toast.showLoading(localStr('lang_loading_waiting'))
  }, SLOW)
  await work.finally(() => {
    clearTimeout(slow)
    endNotice()
  })
}

/** By path: the files that are on their way to another app. */
const opening = new Set<string>()

async function openElsewhere({ key, name }: AttachmentItem): Promise<void> {
  if (!isFileName(key)) return
  const path = pathIn('documents', key)
  if (opening.has(path)) return sayToWait()
  opening.add(path)
  try {
    if (!(await fileExists(path))) {
      await withNotice(storedAddress(key).then(url => download({ url, path })))
    }
    await openFile(path, extensionOf(name))
  } catch (error) {
    console.warn('An attachment did not load.', key, error)
    toast.showError(localStr('app_load_failed'), undefined, NOTICE_SECONDS)
  } finally {
    opening.delete(path)
  }
}

/** Shows a photo among those of the list, plays a video, and hands other files to other apps. */
export function openAttachment(
  item: AttachmentItem,
  list: readonly AttachmentItem[],
  { navigation }: Pick<SceneProps, 'navigation'>,
): void {
  const { key, name, uri } = item
  const road = roadOf(name)
  if (road === 'other') {
    void openElsewhere(item)
  } else if (road === 'video') {
    pushScene(navigation, {
      id: 'play_attachment_video',
      component: VideoPlayer,
      passProps: { urlVideo: uri, fileKey: key, name },
    })
  } else {
    const photos = list.filter(each => roadOf(each.name) === 'picture')
    openPhotos(navigation, 'ticket_attachments_preview', {
      index: photos.findIndex(each => each.key === key),
      arrPhotos: photos.map(photo => ({ ...photo, PictureId: photo.key })),
    })
  }
}
