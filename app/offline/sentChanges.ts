import type { QueuedOperation } from './queuedOperation'
import { WORK_ORDER, type RecordForm } from './recordForms'

/**
 * As what each queued change goes to its service: by operation type and, where the status decides, by
 * that. What is not here waits on this phone, and holds up nothing, such as the arrival at a work order.
 */
export const WORK_ORDER_CHANGES = {
  '1 3': 'closure',
  '1 4': 'submission',
  '2': 'content',
  '4': 'log',
  '5': 'log',
  '6': 'log',
  '7': 'signature',
  '8': 'signature',
} as const
export const ABNORMAL_TICKET_CHANGES = {
  '1 30': 'submit',
  '1 50': 'approve',
  '1 60': 'ignore',
  '3 20': 'start',
  '4': 'log',
  '5': 'log',
  '6': 'log',
} as const

type Kinds = Readonly<Record<string, string>>

/** As what the change goes. One that has no way must not pass for another. */
export function sentAs<K extends Kinds>(kinds: K, row: QueuedOperation): K[keyof K] {
  const { operation_type: type, new_status: status } = row
  const kind = kinds[`${type} ${status}`] ?? kinds[String(type)]
  if (!kind) throw new Error(`No service takes a change of the type ${type} and status ${status}.`)
  return kind as K[keyof K]
}

/** SQL: the queued change has a way to the service. */
export function canBeSent(form: RecordForm): string {
  const kinds = form === WORK_ORDER ? WORK_ORDER_CHANGES : ABNORMAL_TICKET_CHANGES
  const conditions = Object.keys(kinds).map(name => {
    const [type, status] = name.split(' ')
    return `operation_type = ${type}${status ? ` and new_status = ${status}` : ''}`
  })
  return `(${conditions.join(' or ')})`
}
