import type { ApiCallAction } from '@/app/core/common/actions'
import * as dayLists from './dayListActions'
import * as filter from './filterActions'
import * as form from './formActions'
import * as logs from './logActions'
import type { LogDraft } from './logActions'
import * as service from './serviceTicketActions'
import * as workOrder from './workOrderActions'

type Creators = typeof dayLists &
  typeof filter &
  typeof form &
  typeof logs &
  typeof service &
  typeof workOrder
type RequestName = {
  [K in keyof Creators]: Creators[K] extends (...input: never) => ApiCallAction ? K : never
}[keyof Creators]

/** The action, what is asked how, and everything else that the action carries. */
type Row = [action: ApiCallAction, asked: string, rest?: Readonly<Record<string, unknown>>]

const ORDERS = '/qoxapi/api/tickets'
const LOGBOOK = '/qoxapi/api/LogBookTickets'
const NEWER = '/bff/zt/rest/ticket'

const day = { SearchDate: '2026-03-02', CurrentPage: 1 }
const month = { BeginDate: '2026-03-01', EndDate: '2026-03-31' }
const log: LogDraft = { TicketId: 7, Content: 'Fuse replaced', Pictures: [] }
const signature = { ticketId: 7, content: '/9j/', signatureType: 1 } as const
const changed = {
  id: 7,
  endTime: '2026-03-02 18:00:00',
  executors: [{ userId: 3 }],
  extensionProperties: { duration: { unit: '1', value: 2 } },
} as const
const dispatched = { Id: 7, Executors: [{ UserId: 3 }], Assets: [] }
const tasks = { content: { cabinet: { IsIgnored: true } } }
const page = { CurrentPage: 2, TicketId: 'pump' }

// The type asks for a row of every creator that sends something.
const REQUESTS: Readonly<Record<RequestName, Row>> = {
  loadTickets: [
    dayLists.loadTickets(day, 'todayData'),
    `load TICKET_LOAD POST ${ORDERS}/searchbydate`,
    { body: day, typeTicketTask: 'todayData' },
  ],
  loadTicketCount: [
    dayLists.loadTicketCount(month),
    `load TICKET_COUNT_LOAD POST ${ORDERS}/ticketcount`,
    { body: month },
  ],
  downloadTickets: [
    dayLists.downloadTickets(day, 'todayData', false),
    `freshLoad TICKET_DOWNLOAD POST ${ORDERS}/downloadticketsbydate/detail`,
    { body: day, typeTicketTask: 'todayData', isService: false, began: expect.any(Number) },
  ],

  loadTicketById: [
    workOrder.loadTicketById(7),
    `freshLoad TICKET_LOAD_BYID GET ${ORDERS}/7`,
    { ticketId: 7, data: { ticketId: 7 } },
  ],
  acceptTicket: [
    workOrder.acceptTicket(7),
    `write TICKET_ACCEPT POST ${ORDERS}/accept/7`,
    { body: { ticketId: 7 } },
  ],
  rejectTicket: [
    workOrder.rejectTicket(7),
    `write TICKET_REJECT POST ${ORDERS}/reject/7`,
    { body: { ticketId: 7 } },
  ],
  execute: [
    workOrder.execute({ TicketId: 7 }),
    `write TICKET_EXECUTE POST ${ORDERS}/StartWithLocation`,
    { body: { TicketId: 7 } },
  ],
  submitTicket: [
    workOrder.submitTicket(7),
    `write TICKET_SUBMIT POST ${ORDERS}/auth/7`,
    { body: { ticketId: 7 } },
  ],
  finish: [
    workOrder.finish(7, 'Done'),
    `write TICKET_FINISH POST ${ORDERS}/close`,
    { body: { id: 7, content: 'Done' } },
  ],
  ticketReject: [
    workOrder.ticketReject(7, 'No pictures'),
    `write TICKET_REJECT_NO POST ${ORDERS}/dismiss`,
    { body: { TicketId: 7, RejectReason: 'No pictures' } },
  ],
  ticketGetCookie: [
    workOrder.ticketGetCookie({}),
    'write TICKET_REJECT_NO POST /bff/zt/rest/getCookie',
    { body: {} },
  ],
  setSummary: [
    workOrder.setSummary(7, 'All in order'),
    `write TICKET_SUMMARY POST ${ORDERS}/setSummary`,
    { body: { ticketId: 7, content: 'All in order' } },
  ],
  signatureImage: [
    workOrder.signatureImage(signature),
    `write TICKET_SIGN_SAVE POST ${ORDERS}/sign`,
    { body: signature },
  ],
  submitPatrolTicketItems: [
    workOrder.submitPatrolTicketItems(7, [{ SubItems: [] }]),
    `write SUBMIT_PATROL_TICKET_ITEM POST ${ORDERS}/execute/7`,
    { body: [{ SubItems: [] }], ticketId: 7 },
  ],

  loadTicketLogs: [
    logs.loadTicketLogs(7),
    `freshLoad TICKET_LOGS GET ${ORDERS}/7/logs`,
    { ticketId: 7 },
  ],
  saveLog: [
    logs.saveLog(log),
    `write TICKET_LOG_SAVE POST ${ORDERS}/ticketlogs/update`,
    { body: log, opt: true },
  ],
  deleteLog: [
    logs.deleteLog(7, 31),
    `write TICKET_LOG_DELETE POST ${ORDERS}/ticketlogs/delete/31`,
    { body: { ticketId: 7, ticketLogId: 31 } },
  ],
  deleteLogImage: [
    logs.deleteLogImage([]),
    'write TICKET_DELETE_IMAGE POST /qoxapi/api/images/delete',
    { body: [] },
  ],
  loadTicketMsgs: [
    logs.loadTicketMsgs(7),
    `freshLoad TICKET_MESSAGES GET ${ORDERS}/discuss/7`,
    { ticketId: 7 },
  ],
  saveMessage: [
    logs.saveMessage(log),
    `write TICKET_MESSAGE_SAVE POST ${ORDERS}/creatediscuss`,
    { body: log },
  ],
  deleteMessage: [
    logs.deleteMessage(7, 31),
    `write TICKET_MESSAGE_DELETE GET ${ORDERS}/deletediscuss/31`,
    { data: { ticketId: 7, ticketLogId: 31 } },
  ],
  setMessageToRead: [
    logs.setMessageToRead(7),
    `write TICKET_MESSAGE_READED GET ${ORDERS}/readdiscuss/7`,
    { data: { ticketId: 7 } },
  ],

  createTicket: [
    form.createTicket(dispatched),
    `write TICKET_CREATE POST ${NEWER}/create`,
    { body: dispatched },
  ],
  deleteTicket: [
    form.deleteTicket(7),
    `write TICKET_DELETE POST ${NEWER}/delete`,
    { body: { id: 7 } },
  ],
  loadExecutors: [
    form.loadExecutors([11, '12&x=1']),
    `load TICKET_EXECUTORS GET ${NEWER}/edit/spotExecutors?hierarchyIds=11,12%26x%3D1`,
  ],
  getUsersFromAssets: [
    form.getUsersFromAssets({ userIds: [3] }),
    `load ASSETS_USERS POST ${NEWER}/executorDetailList`,
    { body: { userIds: [3] } },
  ],
  getUsersFromCustomer: [
    form.getUsersFromCustomer('a', 'b/c', 'd'),
    `load CUSTOMER_USERS GET ${ORDERS}/users/a/b%2Fc/d`,
  ],
  getAssetChildren: [
    form.getAssetChildren(11),
    `load TICKET_GET_ASSET_CHILDREN POST ${NEWER}/getChildrenByHierarchyId`,
    { body: { id: 11, isDeep: true } },
  ],

  loadTicketBuildings: [
    filter.loadTicketBuildings(),
    'load TICKET_FILTER_BUILDING POST /qoxapi/api/building/myBuildings',
    { body: {} },
  ],
  getCustomer: [filter.getCustomer(), 'load CUSTOMER_LOAD GET /qoxapi/api/user/current/customers'],
  loadTicketFilterResult: [
    filter.loadTicketFilterResult(page),
    `load TICKET_FILTER POST ${ORDERS}/searchme`,
    { body: page },
  ],

  serviceTicketLoad: [
    service.serviceTicketLoad(day, 'service'),
    `load SERVICE_TICKET_LOAD POST ${LOGBOOK}/GetTicketsByDate`,
    { body: day, typeTicketTask: 'service' },
  ],
  serviceTicketFilterLoad: [
    service.serviceTicketFilterLoad(page, 'service'),
    `load SERVICE_TICKET_FILTER_LOAD POST ${LOGBOOK}/GetTickets`,
    { body: page, typeTicketTask: 'service' },
  ],
  serviceTicketLoadById: [
    service.serviceTicketLoadById(7),
    `freshLoad SERVICE_TICKET_LOAD_BYID GET ${LOGBOOK}/GetTicketByTicketId/7`,
    { ticketId: 7 },
  ],
  serviceTicketExecute: [
    service.serviceTicketExecute(7),
    `write SERVICE_TICKET_EXECUTING POST ${LOGBOOK}/ExecuteTicket/7`,
    { body: { ticketId: 7 } },
  ],
  serviceTicketValidate: [
    service.serviceTicketValidate(7),
    `write SERVICE_TICKET_VALIDATE POST ${LOGBOOK}/ValidateTicket/7`,
    { body: { ticketId: 7 } },
  ],
  serviceTicketSubmit: [
    service.serviceTicketSubmit(7),
    `write SERVICE_TICKET_SUBMIT POST ${LOGBOOK}/SubmitTicket/7`,
    { body: { ticketId: 7 } },
  ],
  serviceTicketUpdateContentById: [
    service.serviceTicketUpdateContentById(7, tasks),
    `write SERVICE_TICKET_UPDATE_CONTENT_BYID POST ${LOGBOOK}/UpdateTicketContent/7`,
    { body: tasks },
  ],
  serviceTicketLoadHierarchy: [
    service.serviceTicketLoadHierarchy(12, 34),
    'load SERVICE_TICKET_LOAD_TREE_HIERARCHY GET /qoxapi/api/12/34/abovepanel/hierarchy',
  ],
}

/** The other way of those that have two. */
const FLAGGED: Readonly<Record<string, Row>> = {
  'downloadTickets for logbook tickets': [
    dayLists.downloadTickets(day, 'service', true),
    `freshLoad TICKET_DOWNLOAD POST ${LOGBOOK}/DownloadOfflineTicket`,
    { body: day, typeTicketTask: 'service', isService: true, began: expect.any(Number) },
  ],
  'loadTicketById from a link, with an id that means harm': [
    workOrder.loadTicketById('1f/../accept/7?a#b', true),
    `freshLoad TICKET_LOAD_BYID GET ${ORDERS}/hex/1f%2F..%2Faccept%2F7%3Fa%23b`,
    { ticketId: '1f/../accept/7?a#b', data: { ticketId: '1f/../accept/7?a#b' } },
  ],
  'execute on arrival': [
    workOrder.execute({ TicketId: 7 }, true),
    `write TICKET_EXECUTE POST ${ORDERS}/executorarrived`,
    { body: { TicketId: 7 } },
  ],
  'saveLog of a new log': [
    logs.saveLog(log, true),
    `write TICKET_LOG_SAVE POST ${ORDERS}/ticketlogs/create`,
    { body: log, opt: false },
  ],
  'createTicket as an update': [
    form.createTicket(changed, true),
    `write TICKET_CREATE POST ${NEWER}/update`,
    { body: changed },
  ],
}

test.each(Object.entries({ ...REQUESTS, ...FLAGGED }))('%s', (_, [action, asked, rest = {}]) => {
  const { types, url, road, ...carried } = action
  const name = types[0].replace('_REQUEST', '')
  expect(types).toEqual([`${name}_REQUEST`, `${name}_SUCCESS`, `${name}_FAILURE`])
  expect(`${road} ${name} ${'body' in action ? 'POST' : 'GET'} ${url}`).toBe(asked)
  expect(carried).toEqual(rest)
})
