import dayjs from 'dayjs'
import {
  TICKET_LOG_ADD,
  TICKET_LOG_DELETE,
  TICKET_LOG_UPDATE,
  TICKET_STATUS_CHANGE,
  TICKET_STATUS_WITH_DATA,
} from '@/app/offline/queuedOperation'
import { ticketCacheAsync } from '@/app/offline/ticketCacheAsync'
import type { SentOn } from '@/app/offline/ticketWrites'
import type { AbnormalTicket, AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { session } from '@/modules/abnormal-ticket/service/session'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { kept } from './kept'
import type { LogDraft, TicketWork, WorkResult } from './ticketWork'

let lastLogId = 0

/** The time in ms, but never the same twice. */
function newLogId(): string {
  lastLogId = Math.max(Date.now(), lastLogId + 1)
  return String(lastLogId)
}

function newLog({ ticketId, content, pictures }: LogDraft): AbnormalTicketLog {
  const { userId, userName } = session.current()
  const createTime = dayjs().format('YYYY-MM-DD HH:mm:ss')
  const log = { id: newLogId(), ticketId, content, pictures, createTime, userId, userName }
  return { ...log, localCreate: true }
}

async function read(ticketId: string): Promise<AbnormalTicket | null> {
  const ticket = await ticketCacheAsync.getTicketFromCache(ticketId)
  return (
    ticket && { ...ticket, ticketLogs: await ticketCacheAsync.getTicketLogsFromCache(ticketId) }
  )
}

async function load(ticketId: string): Promise<ApiResult<AbnormalTicket>> {
  const { data, ...result } = await kept(read(ticketId))
  return data === null ? { code: -1, msg: localStr('lang_http_no_content') } : { ...result, data }
}

/**
 * What is done here waits on this phone until the service has it; `send` is told of it. With `sentOn`,
 * it goes there by itself.
 */
export function createOfflineWork(send: () => void, sentOn?: SentOn): TicketWork {
  const keep = async (write: Promise<void>): Promise<WorkResult> => {
    const result = await kept(write)
    const isKept = result.code === '0'
    if (isKept) send()
    return { ...result, isKept }
  }
  const changeState = (ticketId: string, state: number) =>
    keep(ticketCacheAsync.cacheTicketModify(ticketId, TICKET_STATUS_CHANGE, state, sentOn))
  const changeLog = (type: number, log: AbnormalTicketLog) =>
    keep(ticketCacheAsync.cacheTicketLogOperate(type, log, sentOn))

  return {
    isOffline: true,
    load,
    start: id =>
      keep(
        ticketCacheAsync.cacheTicketModify(
          id,
          TICKET_STATUS_WITH_DATA,
          { status: STATE.inProgress },
          sentOn,
        ),
      ),
    submit: id => changeState(id, STATE.submitted),
    approve: id => changeState(id, STATE.completed),
    ignore: id => changeState(id, STATE.ignored),
    async saveLog(draft) {
      const { log, content, pictures, noteQueued } = draft
      const result = await (log
        ? changeLog(TICKET_LOG_UPDATE, { ...log, content, pictures })
        : changeLog(TICKET_LOG_ADD, newLog(draft)))
      if (result.isKept) noteQueued?.()
      return result
    },
    deleteLog: log => changeLog(TICKET_LOG_DELETE, log),
  }
}
