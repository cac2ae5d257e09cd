import type { ApiCallAction } from '@/app/core/common/actions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import type { Id } from '@/app/core/common/id'
import type { Thunk } from '@/app/core/common/store'
import { holds } from '@/app/core/net/holds'
import { inTime } from '@/app/core/net/inTime'
import { isConnected } from '@/app/core/session/reachability'
import { localStr } from '@/app/core/texts/localization'
import {
  serviceTicketExecute,
  serviceTicketSubmit,
  serviceTicketUpdateContentById,
  serviceTicketValidate,
} from '@/app/tickets/data/actions/serviceTicketActions'
import { isChangedByOthers, readyTasks } from '@/app/offline/logbookEntry'
import { logbookSync } from '@/app/offline/logbookSync'
import { TICKET_CONTENT_CHANGE, TICKET_STATUS_CHANGE } from '@/app/offline/queuedOperation'
import type { ServiceChange } from '@/app/offline/serviceTicketCache'
import { ticketCache } from '@/app/offline/ticketCache'
import type { FailedCheck } from '@/app/tickets/data/slices/serviceTicketSlice'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { isAgreed, say, sayDone } from '@/app/tickets/detail/actions/sayTexts'
import { textOfFailure } from '@/app/tickets/detail/loadOrder'
import {
  SERVICE_STATUS,
  type ServiceTicketContent,
  type ServiceTicketRecord,
} from '@/app/tickets/service/model/serviceRecords'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { localStr as syncStr } from '@/modules/abnormal-ticket/texts/texts'
import { ask, askServiceTicket, isWaiting, showHeld } from './loadServiceTicket'

/** While earlier work waits on this phone, the service can't take any that follows from it. */
export async function isFreeForWork(ticketId: Id): Promise<boolean> {
  if (!isConnected() || !(await isWaiting(ticketId))) return true
  say('工单同步中，请稍后进行此操作')
  void logbookSync.start()
  return false
}

/** Keeps a change on this phone until the service can take it. False when the user has to know. */
const keepHere =
  (...change: ServiceChange): Thunk<Promise<boolean>> =>
  async dispatch => {
    const [ticketId] = change
    if (!(await ticketCache.isServiceTicketInCache(ticketId))) {
      say('当前网络已断开，无法编辑工单')
      return false
    }
    if (!(await ticketCache.cacheServiceTicketModify(...change))) {
      modalAlert.alert('', localStr('app_save_failed'))
      return false
    }
    void logbookSync.start()
    await dispatch(showHeld(ticketId))
    emitAppEvent('dataChanged')
    return true
  }

/** `isDone` tells, after a lost answer, whether the service's ticket shows the change. */
const change =
  (
    ticketId: Id,
    call: ApiCallAction,
    isDone: (ticket: ServiceTicketRecord) => boolean,
  ): Thunk<Promise<boolean>> =>
  async dispatch => {
    const find = async () => {
      const ticket = await askServiceTicket(ticketId)
      return isDone(ticket) ? ticket : undefined
    }
    const isTaken = await dispatch(ask({ ...call, find }))
    // What is refused often comes from what others have done meanwhile: then, too, all loads again.
    emitAppEvent('dataChanged')
    return isTaken
  }

/** Begins the work on a ticket; if that can't be done, the user knows why. */
export const executeServiceTicket =
  (ticketId: Id): Thunk<Promise<void>> =>
  async dispatch => {
    if (!(await isFreeForWork(ticketId))) return
    const isBegun = ({ Status }: ServiceTicketRecord) => Status !== SERVICE_STATUS.notStarted
    const work = isConnected()
      ? change(ticketId, serviceTicketExecute(ticketId), isBegun)
      : keepHere(ticketId, TICKET_STATUS_CHANGE)
    if (await dispatch(work)) sayDone('开始执行，请填写巡检结果')
  }

/** Hands a ticket in, unless the service still misses something: that is answered. */
export const submitServiceTicket =
  (ticketId: Id): Thunk<Promise<readonly FailedCheck[]>> =>
  async (dispatch, getState) => {
    if (!isConnected()) {
      say('离线模式下无法提交审批')
      return []
    }
    if (!(await isFreeForWork(ticketId))) return []
    if (!(await dispatch(serviceTicketValidate(ticketId)))) return []
    const missing = selectTickets(getState()).serviceTicket.validateResult ?? []
    if (missing.length > 0) return missing
    const isHandedIn = ({ Status }: ServiceTicketRecord) => Status === SERVICE_STATUS.submitted
    if (await dispatch(change(ticketId, serviceTicketSubmit(ticketId), isHandedIn)))
      sayDone('提交成功')
    return []
  }

/** Whether the user's work shall take the place of what others have done meanwhile. */
const askToOverwrite = (): Promise<boolean> =>
  isAgreed(
    syncStr('lang_offline_sync_error_conflict'),
    syncStr('lang_offline_sync_view_give_up'),
    syncStr('lang_offline_sync_view_cover'),
  )

/**
 * Saves the changed tasks, each of them complete. `before` are the tasks that the user began with.
 * Answers whether that is settled, be it that the user leaves them as others have made them; if not,
 * the user knows why.
 */
export const saveServiceTasks =
  (
    ticketId: Id,
    changed: ServiceTicketContent,
    before: ServiceTicketContent,
  ): Thunk<Promise<boolean>> =>
  async dispatch => {
    // It queues up behind work that the service has not got yet.
    if (!isConnected() || (await isWaiting(ticketId)))
      return dispatch(keepHere(ticketId, TICKET_CONTENT_CHANGE, { content: changed }))

    const content = await readyTasks(changed)
    if (!content) {
      say(localStr('app_upload_failed'))
      return false
    }
    // If this fails, nothing is sent: others' findings could be overwritten.
    const now = await inTime(askServiceTicket(ticketId)).catch(failure => {
      throw { message: textOfFailure(failure) }
    })
    if (isChangedByOthers({ Content: before }, now, content) && !(await askToOverwrite())) {
      emitAppEvent('dataChanged')
      return true
    }
    const isThere = ({ Content }: ServiceTicketRecord) => holds(Content, content)
    // An earlier save must not arrive behind this one: it would bring back its entries.
    const save = {
      ...serviceTicketUpdateContentById(ticketId, { content }),
      work: Object.keys(content).join(),
    }
    return dispatch(change(ticketId, save, isThere))
  }
