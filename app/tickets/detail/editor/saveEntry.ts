import dayjs from 'dayjs'
import type { ApiCallAction } from '@/app/core/common/actions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { sameId, type Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { holds } from '@/app/core/net/holds'
import { defaultFetch } from '@/app/core/net/networkClient'
import { userIdOf, type UserRecord } from '@/app/core/session/userRecord'
import { toEntries, type PictureEntry } from '@/app/media/pictures/ticketPicture'
import { deleteLogImage, saveLog, saveMessage } from '@/app/tickets/data/actions/logActions'
import { TICKET_LOG_ADD, TICKET_LOG_UPDATE } from '@/app/offline/queuedOperation'
import { WORK_ORDER } from '@/app/offline/recordForms'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { ticketCache } from '@/app/offline/ticketCache'
import { changeLog, type LogOutcome } from '@/app/tickets/detail/threads/changeLog'
import { askLogs, askMessages } from '@/app/tickets/detail/threads/threadService'
import type { Note } from '@/modules/ticket-kit/editors/noteDrafts'
import type { Saving } from '@/modules/ticket-kit/editors/NoteEditor'
import { isPending, sendPending } from './entryPictures'

/** Why a log can't be saved yet. */
export const missingInLog = ({ content, pictures }: Note): string | undefined =>
  content || pictures.length > 0 ? undefined : '请填写日志内容或上传照片'

const KINDS = { without: WORK_ORDER.logNotes, pictureKey: 'PictureId' }

/** Whether the service has a log or message as it was sent. */
export const holdsEntry = (held: object | undefined, sent: object): boolean =>
  holds(held, sent, KINDS)

type Entries<E> = () => Promise<readonly E[]>

/**
 * How the service is to recognise something new, which nothing queues: an entry as it was sent that was
 * not there before its first try. Rejects where nobody can tell what was there. `update` gives other
 * words to an earlier try that has arrived.
 */
export async function newEntry<E extends { readonly Id: Id }>(
  sent: object,
  load: Entries<E>,
  { firstTry }: Pick<Saving, 'firstTry'>,
  update?: (id: Id) => ApiCallAction,
) {
  const { work, before, isResumed } = await firstTry(async () =>
    (await load()).map(({ Id }) => String(Id)),
  )
  const find = async () =>
    (await load()).find(entry => !before.includes(String(entry.Id)) && holdsEntry(entry, sent))
  const amend =
    update &&
    (async (found: E) => {
      const { url, body } = update(found.Id)
      await defaultFetch({ url, verb: 'post', body })
      return found
    })
  return { work, isResumed, find, amend }
}

/** The same for one that stands, once it was changed. */
export const changedEntry = <E extends { readonly Id: Id }>(
  sent: object,
  load: Entries<E>,
  id: Id,
) => ({
  async find(): Promise<E | undefined> {
    const now = (await load()).find(({ Id }) => sameId(Id, id))
    return holdsEntry(now, sent) ? now : undefined
  },
})

type Sent = Pick<TicketLog, 'TicketId' | 'Content' | 'Pictures'>

/** The log as this phone keeps it until the service can take it. */
function keptLog(user: UserRecord | null, body: Sent, log?: TicketLog): TicketLog {
  const UpdateTime = dayjs().format('YYYY-MM-DD HH:mm:ss')
  if (log) return { ...log, ...body, UpdateTime }
  const author = { CreateUser: userIdOf(user), CreateUserName: user?.RealName }
  return { ...body, ...author, UpdateTime, Id: Date.now(), localCreate: true }
}

const idsOf = (pictures?: readonly PictureEntry[]) =>
  (pictures ?? []).map(({ PictureId }) => PictureId)

type LogInputs = {
  readonly ticketId: Id
  /** The one that is changed. */
  readonly log?: TicketLog
  readonly user: UserRecord | null
}

/** Answers whether the log is kept, at the service or here; if not, the user knows why. */
export const writeLog =
  ({ ticketId, log, user }: LogInputs, note: Note, saving: Saving): Thunk<Promise<boolean>> =>
  async dispatch => {
    const body = { TicketId: ticketId, Content: note.content, Pictures: toEntries(note.pictures) }
    let outcome: LogOutcome
    if (await ticketCache.isTicketInCache(ticketId))
      outcome = await changeLog({
        ticketId,
        operation: log ? TICKET_LOG_UPDATE : TICKET_LOG_ADD,
        log: keptLog(user, body, log),
        call: saveLog({ ...log, ...body }, !log),
        hasToWait: body.Pictures.some(isPending),
        noteQueued: saving.noteQueued,
      })
    else {
      const sent = { ...log, ...body, Pictures: await sendPending(body.Pictures) }
      const load = () => askLogs(ticketId)
      const traces = log
        ? changedEntry(sent, load, log.Id)
        : await newEntry(sent, load, saving, Id => saveLog({ ...sent, Id }))
      outcome = (await dispatch({ ...saveLog(sent, !log), ...traces })) ? 'taken' : 'failed'
    }
    if (outcome === 'failed') return false
    // Until then, the log still shows the pictures that were taken out of it.
    const removed = idsOf(log?.Pictures).filter(id => !idsOf(body.Pictures).includes(id))
    if (outcome === 'taken' && removed.length > 0) void dispatch(deleteLogImage(removed))
    emitAppEvent('dataChanged')
    return true
  }

export const writeMessage =
  (ticketId: Id, { content }: Note, saving: Saving): Thunk<Promise<boolean>> =>
  async dispatch => {
    const body = { TicketId: ticketId, Content: content, Pictures: [] }
    const traces = await newEntry(body, () => askMessages(ticketId), saving)
    const isSaved = await dispatch({ ...saveMessage(body), ...traces })
    if (isSaved) emitAppEvent('dataChanged')
    return isSaved
  }
