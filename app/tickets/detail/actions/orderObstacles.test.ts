import { TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { obstacleTo, type OrderStep } from './orderObstacles'

const REPAIR: ServerTicket = { Id: 7, TicketType: 4, Assets: [{ HierarchyId: 3 }] }
const ROUND = { ...REPAIR, TicketType: TICKET_TYPE.inspection, Summary: 'All well' }
const ONLINE = { isConnected: true, isQueued: false, logCount: 1 }
const OFFLINE = { ...ONLINE, isConnected: false }
const QUEUED = { ...ONLINE, isQueued: true }

test.each<[string, OrderStep, ServerTicket, typeof ONLINE, RegExp | undefined]>([
  ['work with a log', 'submit', REPAIR, ONLINE, undefined],
  ['the same without a connection', 'submit', REPAIR, OFFLINE, undefined],
  ['work without a log', 'submit', REPAIR, { ...ONLINE, logCount: 0 }, /工单日志/],
  ['an inspection needs no log', 'submit', ROUND, { ...ONLINE, logCount: 0 }, undefined],
  ['but a summary', 'submit', { ...ROUND, Summary: ' ' }, ONLINE, /无法提交.*总结/],
  ['also when it is approved', 'close', { ...ROUND, Summary: undefined }, OFFLINE, /无法关闭/],
  ['and no results on their way', 'submit', ROUND, QUEUED, /同步未完成/],
  ['which other work follows', 'submit', REPAIR, QUEUED, undefined],
  ['and so do further results', 'save', ROUND, QUEUED, undefined],
  ['nothing to work on', 'begin', { ...REPAIR, Assets: null }, OFFLINE, /资产范围为空/],
  ['who accepts has to say so at once', 'accept', REPAIR, OFFLINE, /不能接单/],
])('%s', (_, step, order, facts, text) => {
  const said = obstacleTo(step, order, facts)
  if (text) expect(said).toMatch(text)
  else expect(said).toBeUndefined()
})
