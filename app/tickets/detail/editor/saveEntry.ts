import dayjs from 'dayjs'
import { emitAppEvent } from '@/app/core/common/appEvents'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { userIdOf, type UserRecord } from '@/app/core/session/userRecord'
import { toEntries, type PictureEntry } from '@/app/media/pictures/ticketPicture'
import { deleteLogImage, saveLog, saveMessage } from '@/app/tickets/data/actions/logActions'
import { TICKET_LOG_ADD, TICKET_LOG_UPDATE } from '@/app/offline/queuedOperation'
import { ticketCache } from '@/app/offline/ticketCache'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { keepLog, mustKeep } from '@/app/tickets/detail/threads/keepLog'
import { askLogs, askMessages } from '@/app/tickets/detail/threads/threadService'
import type { Note } from '@/modules/ticket-kit/editors/noteDrafts'
import { sendPending } from './entryPictures'

/** What was there when the editor opened; undefined where nobody could tell. */
export type Earlier<E = TicketLog> = Promise<readonly E[] | undefined>

export const earlier = <E>(entries: Promise<readonly E[]>): Earlier<E> =>
  entries.catch(error => {
    console.warn('What was written before is not known.', error)
    return undefined
  })

/** Why a log can't be saved yet. */
export const missingInLog = ({ content, pictures }: Note): string | undefined =>
  content || pictures.length > 0 ? undefined : '请填写日志内容或上传照片'

type Written = Pick<TicketLog, 'Content' | 'Pictures'>

export const contentOf = ({ Content, Pictures }: Written): string =>
  JSON.stringify([(Content ?? '').trim(), (Pictures ?? []).map(({ PictureId }) => PictureId)])

type Sent = Pick<TicketLog, 'TicketId' | 'Content' | 'Pictures'>

/** After a lost answer: an entry with this content that was not there before. */
export async function arrived<E extends Written & { readonly Id: Id }>(
  sent: Written,
  load: () => Promise<readonly E[]>,
  before: Earlier<E>,
): Promise<E | undefined> {
  const known = await before
  if (!known) throw new Error('An entry that looks the same may be an older one.')
  const ids = new Set(known.map(({ Id }) => String(Id)))
  return (await load()).find(
    entry => !ids.has(String(entry.Id)) && contentOf(entry) === contentOf(sent),
  )
}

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
  readonly before: Earlier
}

/** Answers whether the log is kept, at the service or here; if not, the user knows why. */
export const writeLog =
  (
    { ticketId, log, user, before }: LogInputs,
    { content, pictures }: Note,
  ): Thunk<Promise<boolean>> =>
  async dispatch => {
    const body = { TicketId: ticketId, Content: content, Pictures: toEntries(pictures) }
    const tell = (isKept: boolean) => {
      if (isKept) emitAppEvent('dataChanged')
      return isKept
    }
    if (await mustKeep(ticketId, log)) {
      const operation = log ? TICKET_LOG_UPDATE : TICKET_LOG_ADD
      return tell(await keepLog(operation, keptLog(user, body, log)))
    }

    const Pictures = await sendPending(body.Pictures)
    const sent = { ...log, ...body, Pictures }
    const find = async () => {
      if (!log) return arrived(sent, () => askLogs(ticketId), before)
      const now = (await askLogs(ticketId)).find(({ Id }) => String(Id) === String(log.Id))
      return now && contentOf(now) === contentOf(sent) ? now : undefined
    }
    const isSaved = await dispatch({ ...saveLog(sent, !log), find })
    if (isSaved && log) await ticketCache.showLogChange(TICKET_LOG_UPDATE, { ...log, ...sent })
    // Until then, the log still shows the pictures that were taken out of it.
    const removed = idsOf(log?.Pictures).filter(id => !idsOf(Pictures).includes(id))
    if (isSaved && removed.length > 0) void dispatch(deleteLogImage(removed))
    return tell(isSaved)
  }

export const writeMessage =
  (ticketId: Id, before: Earlier, { content }: Note): Thunk<Promise<boolean>> =>
  async dispatch => {
    const body = { TicketId: ticketId, Content: content, Pictures: [] }
    const find = () => arrived(body, () => askMessages(ticketId), before)
    const isSaved = await dispatch({ ...saveMessage(body), find })
    if (isSaved) emitAppEvent('dataChanged')
    return isSaved
  }
