import { use } from 'react'
import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { useScene } from '@/app/ui/scene/scene'
import { appTheme } from '@/app/ui/theme/appTheme'
import type { TicketPicture } from './ticketPicture'

/** One may zoom until a point of this size fills a point of the screen. */
const CONTENT = { width: 2048, height: 1536 }

/** Answers the function that shows pictures full screen, beginning with one of them. */
export function useOpenPictures() {
  const { navigation } = useScene()
  const cache = use(PicturesContext)
  return (pictures: readonly TicketPicture[], index: number): void =>
    openPhotos(navigation, 'ticket_log_edit', {
      cache,
      index,
      color: appTheme.vhBgLayout,
      contentSize: CONTENT,
      arrPhotos: pictures.map(({ key, uri, name }) => ({ PictureId: key, uri, name })),
    })
}
