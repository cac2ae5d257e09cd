import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import type { StorePicture } from '@/app/media/pictures/ticketPicture'
import { usePictureList } from '@/app/media/pictures/usePictureList'
import { appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PictureEditor } from '@/modules/ticket-kit/media/PictureEditor'
import { createTicketMedia } from '@/modules/ticket-kit/media/ticketMedia'
import { createModuleSession } from '@/modules/ticket-kit/service/moduleSession'
import type { Entry } from '../entry'
import { samplePictures } from '../samplePictures'
import { say } from '../samples'

const UPLOAD_MS = 800
let uploads = 0

/** Refuses every second picture, so that its next attempt succeeds. */
export const ticketMedia = createTicketMedia({
  session: createModuleSession(),
  async upload(_, name) {
    await new Promise(resolve => setTimeout(resolve, UPLOAD_MS))
    uploads += 1
    return uploads % 2 === 0 ? { code: 'E0001' } : { code: '0', data: { key: name } }
  },
})

const START = [{ key: 'cabinet', name: 'cabinet.svg' }]

function Editor({ store }: { readonly store: StorePicture }) {
  const list = usePictureList(START, store)
  return (
    <PicturesContext value={samplePictures}>
      <PictureEditor list={list} />
      <PlainText style={{ marginHorizontal: 16, color: appTheme.vhTextSecondary }}>
        {list.isComplete ? say('Can be saved', '可以保存') : say('Not complete yet', '尚未完成')}
      </PlainText>
    </PicturesContext>
  )
}

export const ticketPictures: Entry = {
  name: 'PictureEditor',
  about: 'The pictures of a log or remark. Tap: look closer. Long press: remove.',
  states: () => ({
    'uploads them, every second one at the second attempt': <Editor store={ticketMedia.upload} />,
    'without a connection': <Editor store={ticketMedia.keep} />,
  }),
}
