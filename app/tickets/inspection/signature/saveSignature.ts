import { errorCode } from '@/app/core/common/actions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import type { Id } from '@/app/core/common/id'
import { reasonOf } from '@/app/core/common/reasonOf'
import { defaultFetch } from '@/app/core/net/networkClient'
import { inTime } from '@/app/core/net/inTime'
import { sureWrite } from '@/app/core/net/sureWrite'
import { localStr } from '@/app/core/texts/localization'
import { signatureImage } from '@/app/tickets/data/actions/workOrderActions'
import { TICKET_TYPE_SAVE_SIGN, TICKET_TYPE_SAVE_SIGN_BZ } from '@/app/offline/queuedOperation'
import { ticketCache } from '@/app/offline/ticketCache'
import { ticketFailures } from '@/app/offline/ticketFailures'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'
import { keepHere } from '@/app/tickets/detail/actions/keepHere'
import { askOrder, loadOrder } from '@/app/tickets/detail/loadOrder'
import { worksOffline } from '@/app/tickets/detail/newestOrHeld'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

/** 0 the inspection engineer's, 1 the duty chief's. */
export type SignatureType = 0 | 1

/** The order's field with the signature: its storage key or, until it is sent, the picture itself. */
export type Signed = Pick<ServerTicket, 'SignFilePath' | 'ChiefOperatorSignFilePath'>

const failures = ticketFailures()

const KINDS = [
  { field: 'SignFilePath', queued: TICKET_TYPE_SAVE_SIGN },
  { field: 'ChiefOperatorSignFilePath', queued: TICKET_TYPE_SAVE_SIGN_BZ },
] as const

async function keep(ticketId: Id, type: SignatureType, content: string) {
  const { field, queued } = KINDS[type]
  if (!(await keepHere(ticketId, queued, content))) return undefined
  // The order may have shown as if there was a connection.
  emitAppEvent('dataChanged')
  return { [field]: `data:image/jpeg;base64,${content}` }
}

async function send(ticketId: Id, type: SignatureType, content: string) {
  const { field } = KINDS[type]
  const { url, body } = signatureImage({ ticketId, content, signatureType: type })
  const { order: held, isOffline } = await inTime(loadOrder(String(ticketId)))
  if (isOffline) return keep(ticketId, type, content)
  const before = held[field]
  const newest = async () => {
    const key = (await askOrder(ticketId))[field]
    return key && key !== before ? { [field]: key } : undefined
  }
  const order = await sureWrite<Signed>({
    key: `sign ${ticketId} ${type} ${content}`,
    send: () => defaultFetch({ url, verb: 'post', body }),
    find: newest,
  })
  const signed = { [field]: order[field] }
  await ticketCache.showTaken(ticketId, signed)
  return signed
}

/**
 * Sends a signature, a JPEG as Base64 text, or keeps it for later. Undefined when neither worked, and
 * the user knows.
 */
export async function saveSignature(
  ticketId: Id,
  type: SignatureType,
  content: string,
): Promise<Signed | undefined> {
  if (await worksOffline(ticketId)) return keep(ticketId, type, content)
  try {
    return await send(ticketId, type, content)
  } catch (failure) {
    console.warn('A signature was not sent.', ticketId, failure)
    const action = { type: '', error: failure }
    // The user hears of an ended session by itself.
    if (errorCode(action) === '401') return undefined
    const reason = failures.alertOf(action)
    const confirm = { text: localStr('app_sign_done') }
    modalAlert.alert(localStr('app_sign_failed'), reasonOf(reason), [confirm])
    return undefined
  }
}
