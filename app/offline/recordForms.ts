export type Fields = Readonly<Record<string, unknown>>

/**
 * Two services keep their tickets in the same tables, each in a form of its own. Neither side reads,
 * changes or sends what is the other's. `logNotes` are the fields of a log that no user writes.
 */
export const WORK_ORDER = {
  id: 'Id',
  status: 'Status',
  content: 'Content',
  firstDay: 'StartTime',
  lastDay: 'EndTime',
  logs: 'Logs',
  logTicket: 'TicketId',
  logTime: 'UpdateTime',
  logText: 'Content',
  logAuthor: 'CreateUser',
  logNotes: [
    'Id',
    'TicketId',
    'localCreate',
    'gps',
    'amap',
    'UserName',
    'CreateUser',
    'CreateUserName',
    'CreateTime',
    'UpdateUser',
    'UpdateTime',
  ],
  pictures: 'Pictures',
  pictureKey: 'PictureId',
  history: 'Process',
  changedBy: 'UserName',
  changedAt: 'Time',
} as const
export const ABNORMAL_TICKET = {
  id: 'id',
  status: 'ticketState',
  content: 'content',
  firstDay: 'startTime',
  lastDay: 'endTime',
  logs: 'ticketLogs',
  logTicket: 'ticketId',
  logTime: 'createTime',
  logText: 'content',
  logAuthor: 'userId',
  logNotes: [
    'id',
    'ticketId',
    'localCreate',
    'userId',
    'userName',
    'createTime',
    'updateUser',
    'updateTime',
  ],
  pictures: 'pictures',
  pictureKey: 'key',
  history: 'ticketOperateLogs',
  changedBy: 'userId',
  changedAt: 'createTime',
} as const
export type RecordForm = typeof WORK_ORDER | typeof ABNORMAL_TICKET

/** Work orders have the statuses 1 to 9, abnormal tickets 10 to 60. */
const FIRST_ABNORMAL_STATUS = 10

const has = (json: string, field: string) =>
  `iif(json_valid(${json}), json_type(${json}, '$.${field}') is not null, 0)`

/** SQL: the ticket or log in this JSON text is not the other side's. */
export function isOwnRecord(form: RecordForm, json: string): string {
  const other = form === WORK_ORDER ? ABNORMAL_TICKET : WORK_ORDER
  return `(${has(json, form.id)} or not ${has(json, other.id)})`
}

const TICKET_IN_CHANGE = "iif(json_valid(new_content), new_content ->> 'ticket', null)"

/**
 * SQL: the queued change is this side's. Its status tells, or the log or ticket that it carries. One
 * without any of them is a work order's, since only they queue such changes.
 */
export function isOwnChange(form: RecordForm): string {
  const isAbnormalChange = `(case
    when new_status <> '' then new_status >= ${FIRST_ABNORMAL_STATUS}
    when ${has('new_content', WORK_ORDER.logTicket)} then 0
    when ${has('new_content', ABNORMAL_TICKET.logTicket)} then 1
    else not ${isOwnRecord(WORK_ORDER, TICKET_IN_CHANGE)} end)`
  return form === WORK_ORDER ? `not ${isAbnormalChange}` : isAbnormalChange
}
