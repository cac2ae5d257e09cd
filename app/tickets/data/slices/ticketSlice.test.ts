import type { ApiCall } from '@/app/core/common/actions'
import { latePlace } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { errorSlice } from '@/app/core/session/errorSlice'
import { deleteLog, saveLog } from '@/app/tickets/data/actions/logActions'
import {
  execute,
  loadCacheTicketById,
  submitTicket,
} from '@/app/tickets/data/actions/workOrderActions'
import { selectTickets, type TicketState } from './ticketSlice'

const NO_RIGHT = '040001307022'
const TEXT = '您没有这一项的操作权限，请联系系统管理员'
const root = combineSlices({ ticket: latePlace('ticket'), error: errorSlice })
const shown = root.reducer(undefined, loadCacheTicketById({ Id: 4 }))

test.each<[string, ApiCall, string, string | null, string | null]>([
  [
    'the lists say why a start failed',
    execute({ TicketId: 4 }),
    '050001251405',
    '',
    '工单已经开始执行，请刷新查看',
  ],
  ['and that a right is missing', execute({ TicketId: 4 }), NO_RIGHT, '', TEXT],
  ['the screen says why a submission failed', submitTicket(4), NO_RIGHT, TEXT, null],
  ['the logs say why one was not saved', saveLog({ TicketId: 4 }), NO_RIGHT, null, TEXT],
  ['and why one was not deleted', deleteLog(4, 9), NO_RIGHT, null, TEXT],
])('%s', (_, call, code, errorMessage, alert) => {
  const error = Object.freeze({ Error: code })
  const state = root.reducer(shown, Object.freeze({ ...call, type: call.types[2], error }))
  const tickets = selectTickets(state as { readonly ticket: TicketState })
  expect([tickets.ticket.errorMessage, state.error]).toEqual([errorMessage, alert])
})
