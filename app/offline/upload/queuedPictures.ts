import { isRecord } from '@/app/core/common/json'
import { localStr } from '@/app/core/texts/localization'
import { FileRefused, sendFile } from '@/app/media/attachments/sendFile'
import { copyFile, fileExists, localAddress, pathIn } from '@/platform/files'
import { contentOf, type QueuedOperation } from '../queuedOperation'
import { Refusal } from './uploadTicket'

type Pending = { readonly PictureId: string; readonly uri: string }

/** A picture that lies on this phone alone. Its storage key was chosen when it was added. */
const isPending = (value: unknown): value is Pending =>
  isRecord(value) && Boolean(value.PictureId) && Boolean(value.uri) && value.loaded !== true

const hasPending = (value: unknown): boolean =>
  isPending(value) ||
  (typeof value === 'object' && value !== null && Object.values(value).some(hasPending))

type Outcome = 'sent' | 'gone' | 'waiting' | 'refused'

async function send({ PictureId, uri }: Pending): Promise<Outcome> {
  try {
    if (!(await fileExists(localAddress(uri)))) return 'gone'
    await sendFile({
      path: `/qoxapi/api/images/upload/${encodeURIComponent(PictureId)}`,
      parts: [{ name: 'filename', file: { uri, fileName: PictureId, type: 'image/jpg' } }],
    })
    // Its key leads to it without a connection, too.
    await copyFile(uri, pathIn('media', PictureId)).catch(() => {})
    return 'sent'
  } catch (error) {
    console.warn('A picture waits.', PictureId, error)
    return error instanceof FileRefused ? 'refused' : 'waiting'
  }
}

/** The value with what has become of its pictures: one that is no longer on this phone is left out. */
async function settle(value: unknown, noteRefusal = () => {}): Promise<unknown> {
  if (isPending(value)) {
    const outcome = await send(value)
    if (outcome === 'refused') noteRefusal()
    if (outcome === 'waiting' || outcome === 'refused') return value
    return outcome === 'gone' ? undefined : { ...value, uri: undefined }
  }
  if (Array.isArray(value)) {
    const list: unknown[] = []
    for (const one of value) list.push(await settle(one, noteRefusal))
    return list.filter(one => one !== undefined)
  }
  if (!isRecord(value)) return value
  const record: Record<string, unknown> = {}
  for (const [name, one] of Object.entries(value))
    record[name] = (await settle(one, noteRefusal)) ?? null
  return record
}

/** A record for the service, with its pictures sent ahead; null while one has to wait. */
export async function withSentPictures<T extends object>(record: T): Promise<T | null> {
  const sent = (await settle(record)) as T
  return hasPending(sent) ? null : sent
}

type Rows = readonly QueuedOperation[]

/**
 * The pictures in queued changes of the older services, wherever they stand in the field that is
 * sent; without a field, in the whole record.
 */
export function queuedPictures(
  fieldOf: (row: QueuedOperation) => string | undefined,
  replace: (row: QueuedOperation, content: string) => Promise<boolean>,
) {
  /** By what the queue still says, on a full phone: what it should say, with its pictures sent. */
  const unnoted = new Map<string | null, string>()
  const partOf = (row: QueuedOperation): unknown => {
    const field = fieldOf(row)
    return field === undefined ? contentOf(row) : contentOf(row)[field]
  }
  return {
    hasLocalPicture: (row: QueuedOperation): boolean => hasPending(partOf(row)),

    /** Sends them ahead of the changes. False while one has to wait. */
    async sendPictures(rows: Rows): Promise<boolean | Refusal> {
      let isComplete = true
      let isRefused = false
      for (const row of rows) {
        const field = fieldOf(row)
        const new_content = unnoted.get(row.new_content) ?? row.new_content
        const part = await settle(partOf({ ...row, new_content }), () => (isRefused = true))
        const content = JSON.stringify(
          field === undefined ? part : { ...contentOf(row), [field]: part },
        )
        // No further try can note it before the user has made room.
        if (!(await replace(row, content))) {
          unnoted.set(row.new_content, content)
          return new Refusal(localStr('app_phone_full'))
        }
        isComplete &&= !hasPending(part)
      }
      return isRefused ? new Refusal(localStr('app_picture_refused')) : isComplete
    },
  }
}
