import type { ApiCall } from '@/app/core/common/actions'
import { latePlace } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { errorSlice } from '@/app/core/session/errorSlice'
import { deleteTicket } from '@/app/tickets/data/actions/formActions'
import { deleteLog, saveLog } from '@/app/tickets/data/actions/logActions'
import {
  acceptTicket,
  execute,
  finish,
  submitTicket,
} from '@/app/tickets/data/actions/workOrderActions'
import './ticketSlice'

const NO_RIGHT = '040001307022'
const TEXT = '您没有这一项的操作权限，请联系系统管理员'
const root = combineSlices({ ticket: latePlace('ticket'), error: errorSlice })

test.each<[string, ApiCall, string, string]>([
  ['a start', execute({ TicketId: 4 }), '050001251405', '工单已经开始执行，请刷新查看'],
  ['a start without the right', execute({ TicketId: 4 }), NO_RIGHT, TEXT],
  ['a submission', submitTicket(4), NO_RIGHT, TEXT],
  ['a closing', finish(4), '050001251500', '抱歉，您查看的工单已被删除'],
  ['an order that was taken', acceptTicket(4), '050001251413', '用户已接单，无法重复接单'],
  ['a deletion', deleteTicket(4), '050001251402', '抱歉，不能删除有关联维护任务的工单'],
  ['a service out of order', submitTicket(4), '500', 'Unknown Error'],
  ['an account that changed', submitTicket(4), '403', '403'],
  ['a log', saveLog({ TicketId: 4 }), NO_RIGHT, TEXT],
  ['the deletion of a log', deleteLog(4, 9), NO_RIGHT, TEXT],
])('the alert says why it failed: %s', (_, call, code, alert) => {
  const error = Object.freeze({ Error: code })
  const state = root.reducer(undefined, Object.freeze({ ...call, type: call.types[2], error }))
  expect(state.error).toBe(alert)
})
