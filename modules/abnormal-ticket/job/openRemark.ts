import { forJob, ofJob } from '@/app/media/pictures/ticketPicture'
import type { Navigation } from '@/app/ui/scene/scene'
import type { JobSubItem } from '@/app/offline/records/jobRecords'
import { media } from '@/modules/abnormal-ticket/service/media'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { openNoteEditor } from '@/modules/ticket-kit/editors/openNoteEditor'

/** Edits the remark on a check; it is saved with the job. */
export const openRemark = (
  navigation: Navigation,
  draftName: string,
  { comment, pictures }: JobSubItem,
  onChange: (remark: Pick<JobSubItem, 'comment' | 'pictures'>) => void,
): void =>
  openNoteEditor(navigation, 'ticket_job_remark', {
    title: localStr('lang_job_remark'),
    note: { content: comment ?? '', pictures: (pictures ?? []).map(ofJob) },
    draftName,
    media,
    store: media.upload,
    async save(note) {
      onChange({ comment: note.content, pictures: note.pictures.map(forJob) })
      return true
    },
  })
