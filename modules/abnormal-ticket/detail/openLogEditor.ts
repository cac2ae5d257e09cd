import { inTime } from '@/app/core/net/inTime'
import { isConnected } from '@/app/core/session/reachability'
import { forLog, type StorePicture, type TicketPicture } from '@/app/media/pictures/ticketPicture'
import type { Navigation } from '@/app/ui/scene/scene'
import type { AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import { media } from '@/modules/abnormal-ticket/service/media'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { workOn } from '@/modules/abnormal-ticket/work/ticketWork'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import { openNoteEditor } from '@/modules/ticket-kit/editors/openNoteEditor'
import type { Note } from '@/modules/ticket-kit/editors/noteDrafts'
import type { Saving } from '@/modules/ticket-kit/editors/NoteEditor'

type LogInputs = {
  readonly ticketId: string
  /** Absent for a new one. */
  readonly log?: AbnormalTicketLog
  /** The log was saved, or refused. */
  readonly onAnswered: () => void
}

/** The logs of a downloaded ticket can be sent later, with their pictures. */
const isHeld = (ticketId: string) => ticketCacheAsync.isTicketInCache(ticketId).catch(() => false)

/**
 * Uploads a picture if there is a connection at that moment, and keeps it on this phone if not. After
 * one upload without an answer, all further pictures stay here.
 */
function storeFor(ticketId: string): StorePicture {
  let isSilent = false
  return async picture => {
    if (isConnected() && !isSilent) {
      const uploading = media.upload(picture)
      if (!(await isHeld(ticketId))) return uploading
      const outcome = await inTime(uploading).catch(() => 'failed' as const)
      if (outcome !== 'failed') return outcome
      isSilent = true
    }
    return media.keep(picture)
  }
}

async function save(
  { ticketId, log }: LogInputs,
  { content, pictures }: Note,
  { noteQueued }: Saving,
) {
  const work = await workOn(ticketId)
  const canWait = work.isOffline || (await isHeld(ticketId))
  const sent: TicketPicture[] = []
  for (const picture of pictures) {
    const outcome = picture.key || canWait ? picture : await media.upload(picture)
    if (typeof outcome === 'string') return { code: -1 }
    sent.push(forLog(outcome))
  }
  return work.saveLog({ ticketId, log, content, pictures: sent, noteQueued })
}

export const openLogEditor = (navigation: Navigation, inputs: LogInputs): void =>
  openNoteEditor(navigation, 'ticket_log_edit', {
    title: localStr(inputs.log ? 'lang_ticket_detail_edit_log' : 'lang_ticket_detail_add_log'),
    note: { content: inputs.log?.content ?? '', pictures: inputs.log?.pictures ?? [] },
    draftName: `log ${inputs.ticketId} ${inputs.log?.id ?? ''}`,
    media,
    store: storeFor(inputs.ticketId),
    async save(note, saving) {
      const isSaved = await succeeds(save(inputs, note, saving))
      inputs.onAnswered()
      return isSaved
    },
  })
