import { errorCode, listOf, payloadOf } from '@/app/core/common/actions'
import { sameId } from '@/app/core/common/id'
import { reducerOf, type On } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, lastAnswerOnly, type Slice } from '@/app/core/common/slices'
import { deleteTicket } from '@/app/tickets/data/actions/formActions'
import {
  loadTicketLogs,
  loadTicketLogsFromCache,
  saveLog,
  setMessageToRead,
  setTicketMsgsCount,
} from '@/app/tickets/data/actions/logActions'
import {
  changeSummary,
  clearPatrolUpdateIndex,
  inspectionRemarkChanged,
  loadCacheTicketById,
  loadTicketById,
  patrolTicketItemChanged,
  patrolTicketStatusChanged,
  resetTicket,
  saveCacheSign,
  updateTicketInspectionContentItems,
} from '@/app/tickets/data/actions/workOrderActions'
import { editMainItem, editRemark } from './inspectionEdits'
import {
  changeRecord,
  EMPTY,
  fail,
  failures,
  hold,
  isAboutShown,
  type TicketDetailState,
} from './ticketDetailState'
import { signatureField, WRITE_FAILURES, writeClauses } from './ticketDetailWrites'
import { isReported, reportOutcome } from './ticketEvents'

const loadClauses = (on: On<TicketDetailState>) => [
  on(loadTicketById.asked, (state, { ticketId }) => ({
    ...state,
    ticketFirstId: ticketId,
    isFetching: true,
    rejectPosting: 0,
    acceptPosting: 0,
    takesAnswer: true,
  })),
  // The user works on meanwhile, and the answer must not undo that.
  on(loadTicketById.answered, (state, action) =>
    state.takesAnswer ? hold(state, payloadOf(action)) : { ...state, isFetching: false },
  ),
  on(loadTicketById.failed, (state, action) =>
    state.takesAnswer ? fail(state, action) : { ...state, isFetching: false },
  ),
  on(loadCacheTicketById, (state, { ticket: data }) => ({
    ...state,
    data,
    ticketId: data.Id,
    ticketFirstId: data.Id,
    errorMessage: null,
    isFetching: false,
    contentChanged: false,
    summaryChanged: false,
    typed: undefined,
    takesAnswer: false,
  })),
  on(resetTicket, () => EMPTY),
]

/** The work order's logs and messages. */
const threadClauses = (on: On<TicketDetailState>) => [
  on(loadTicketLogs.answered, (state, action) =>
    sameId(state.ticketId, action.ticketId) ? { ...state, logCount: listOf(action).length } : state,
  ),
  on(loadTicketLogsFromCache, (state, { logs }) => ({ ...state, logCount: logs?.length ?? 0 })),
  on(saveLog.answered, (state, { opt, body }) => {
    const isNew = !opt && sameId(state.ticketId, body.TicketId)
    return isNew ? { ...state, logCount: (state.logCount ?? 0) + 1 } : state
  }),
  on(setTicketMsgsCount, (state, { count }) => ({ ...state, msgCount: Math.max(0, count) })),
  on(setMessageToRead.answered, (state, action) =>
    isAboutShown(state, action) ? changeRecord(state, { IsRead: true }) : state,
  ),
]

const editClauses = (on: On<TicketDetailState>) => [
  on(patrolTicketItemChanged, (state, { data: { mainItemsIndex, data } }) =>
    editMainItem(state, mainItemsIndex, () => data),
  ),
  on(updateTicketInspectionContentItems, (state, { data: { index, item } }) => {
    const edited = editMainItem(state, index, () => item)
    return edited === state ? state : { ...edited, contentChanged: true }
  }),
  on(inspectionRemarkChanged, (state, { data: change, time }) => {
    const edited = editRemark(state, change, time)
    const isDone = edited !== state && change.type === 'submit'
    return isDone ? { ...edited, contentChanged: true } : edited
  }),
  on(clearPatrolUpdateIndex, state => ({ ...state, recordIndex: null })),
  on(patrolTicketStatusChanged, (state, { data: Status }) => changeRecord(state, { Status })),
  on(changeSummary, (state, { summary, isResult }) => {
    if (!state.data) return state
    const change = isResult ? { ChiefOperatorConductResult: summary } : { Summary: summary }
    const typed = { ...state.typed, ...change }
    const summaryChanged = isResult ? state.summaryChanged : true
    return { ...changeRecord(state, change), typed, summaryChanged }
  }),
  on(saveCacheSign, (state, { signImage, signType }) =>
    changeRecord(state, { [signatureField(signType)]: signImage }),
  ),
]

const reduceAnswers = reducerOf(EMPTY, on => [...loadClauses(on), ...threadClauses(on)])
const reduceChanges = reducerOf(EMPTY, (on, follow) => [
  ...writeClauses(on, follow),
  ...editClauses(on),
])

const reducer = lastAnswerOnly<TicketDetailState>(
  loadTicketById,
  commonReducer((state, action) => {
    const loaded = reduceAnswers(state, action)
    const next = reduceChanges(loaded, action)
    return next.data === loaded.data ? next : { ...next, takesAnswer: false }
  }, EMPTY),
)

/** The work order that the detail, the inspection and the signing screens share. */
export const ticketDetailSlice: Slice<TicketDetailState> = {
  reducer,
  restateError(action, state = EMPTY) {
    // The work order is still there, and stays on its screen.
    const isDeletion = isKind(action, deleteTicket.failed)
    const isWrite = isDeletion || isKind(action, ...WRITE_FAILURES)
    if (!isWrite && !isKind(action, loadTicketById.failed)) return action.error
    const message = failures.errorMessageOf(action)
    const isSaidThere = !isDeletion && isAboutShown(state, action)
    if (!isWrite || !message || isSaidThere) return failures.restate(action)
    // No screen says it, and the user would believe that it went well.
    return message === errorCode(action) ? action.error : message
  },
  effect(action, state = EMPTY) {
    if (isReported(action) && isAboutShown(state, action))
      reportOutcome(action, reducer(state, action))
  },
}
