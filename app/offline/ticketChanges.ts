import { TICKET_TYPE } from '@/app/offline/records/ticketRecords'
import {
  contentOf,
  TICKET_CONTENT_CHANGE,
  TICKET_STATUS_CHANGE,
  TICKET_STATUS_WITH_DATA,
  TICKET_TYPE_SAVE_SIGN,
  TICKET_TYPE_SAVE_SIGN_BZ,
  type QueuedOperation,
} from './queuedOperation'
import { WORK_ORDER, type Fields, type RecordForm } from './recordForms'

/** What each kind of offline change carries. */
export type ChangeData = {
  /** A status, or one with its text: the conclusion of a work order that is closed, if it has one. */
  readonly [TICKET_STATUS_CHANGE]: number | { readonly status: number; readonly content?: string }
  /** The parts that changed; `ticket` is the whole record as JSON text. */
  readonly [TICKET_CONTENT_CHANGE]: {
    readonly content?: unknown
    readonly ticket?: string
    readonly update?: readonly unknown[]
    /** Names the checks of `update` that the user has entered. */
    readonly entered?: readonly string[]
    readonly summary?: string
  }
  /** A status with further data, such as the place where it was set. */
  readonly [TICKET_STATUS_WITH_DATA]: {
    readonly status: number
    readonly urgenceTicket?: unknown
    readonly [field: string]: unknown
  }
  /** The executor's signature and the chief operator's: a JPEG as Base64 text. */
  readonly [TICKET_TYPE_SAVE_SIGN]: string
  readonly [TICKET_TYPE_SAVE_SIGN_BZ]: string
}

/** What a change does to the ticket that this phone holds. */
export type HeldChange = {
  readonly status?: number
  readonly content?: string
  readonly edit?: (ticket: Fields) => Fields
}
/** `queued` waits for the service, with the status. */
export type TicketChange = HeldChange & { readonly queued: string }

type Changes<Code extends keyof ChangeData> = {
  readonly [C in Code]: (data: ChangeData[C]) => TicketChange
}

/** Without the time of its download, what others changed since would be overwritten unseen. */
const replaceBy = (text: string) => (held: Fields) => {
  const ticket = JSON.parse(text) as Fields
  return ticket.DownloadTime ? ticket : { ...ticket, DownloadTime: held.DownloadTime }
}

export const abnormalTicketChanges: Changes<1 | 2 | 3> = {
  [TICKET_STATUS_CHANGE]: data =>
    typeof data === 'number'
      ? { status: data, queued: '' }
      : { status: data.status, queued: data.content ?? '' },
  [TICKET_CONTENT_CHANGE]: data => {
    const queued = JSON.stringify(data)
    if (!data.content) return { queued }
    const edit = data.ticket ? replaceBy(data.ticket) : undefined
    return { content: JSON.stringify(data.content), edit, queued }
  },
  [TICKET_STATUS_WITH_DATA]: data => ({ status: data.status, queued: JSON.stringify(data) }),
}

const sign =
  (field: 'SignFilePath' | 'ChiefOperatorSignFilePath') =>
  (picture: string): TicketChange => ({
    edit: ticket => ({ ...ticket, [field]: `data:image/jpeg;base64,${picture}` }),
    queued: picture,
  })

const arrive = (ticket: Fields) =>
  ticket.TicketType === TICKET_TYPE.rushRepair ? { ...ticket, UserTicketStatus: 3 } : ticket

export const workOrderChanges: Changes<keyof ChangeData> = {
  [TICKET_STATUS_CHANGE]: data => {
    const change = abnormalTicketChanges[TICKET_STATUS_CHANGE](data)
    if (typeof data === 'number') return change
    return { ...change, edit: ticket => ({ ...ticket, ChiefOperatorConductResult: data.content }) }
  },
  [TICKET_CONTENT_CHANGE]: abnormalTicketChanges[TICKET_CONTENT_CHANGE],
  [TICKET_STATUS_WITH_DATA]: data => ({
    ...abnormalTicketChanges[TICKET_STATUS_WITH_DATA](data),
    edit: data.urgenceTicket ? arrive : undefined,
  }),
  [TICKET_TYPE_SAVE_SIGN]: sign('SignFilePath'),
  [TICKET_TYPE_SAVE_SIGN_BZ]: sign('ChiefOperatorSignFilePath'),
}

/** What a queued change of a ticket did to the one that this phone holds. */
export function changeOf(form: RecordForm, row: QueuedOperation): HeldChange {
  const changes = form === WORK_ORDER ? workOrderChanges : abnormalTicketChanges
  const changeTo = changes[row.operation_type as 1] as ((data: unknown) => HeldChange) | undefined
  const { new_status, new_content } = row
  if (row.operation_type === TICKET_STATUS_CHANGE)
    return changes[TICKET_STATUS_CHANGE](
      new_content ? { status: Number(new_status), content: new_content } : Number(new_status),
    )
  const isRecord = row.operation_type <= TICKET_STATUS_WITH_DATA
  return changeTo?.(isRecord ? contentOf(row) : new_content) ?? {}
}
