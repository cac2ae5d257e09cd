import dayjs from 'dayjs'
import { isServiceAddress } from '@/app/media/cache/authHeaders'
import { fetchFile } from '@/app/media/cache/fileDownloads'
import { createPictureCache, type PictureCache } from '@/app/media/cache/pictureCache'
import { isFileName } from '@/app/media/cache/storageKeys'
import { storedAddress } from '@/app/media/cache/storedAddress'
import { createTurns } from '@/app/media/cache/turns'
import type { StorePicture, TicketPicture } from '@/app/media/pictures/ticketPicture'
import type { ModuleSession } from '@/modules/ticket-kit/service/moduleSession'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { copyFile, fileExists, pathIn } from '@/platform/files'
import { keepPicture } from '@/platform/keepPicture'
import { readPicture } from '@/platform/pictureContent'

export type TicketMedia = {
  /** For `PicturesContext`, around the module's screens. */
  readonly pictures: PictureCache
  /** To the service, which gives the picture its storage key. */
  readonly upload: StorePicture
  /** On this phone, until there is a connection. */
  readonly keep: StorePicture
  /**
   * Loads files for work without a connection, except those that the service refuses. Answers the
   * number of missing files once all have ended, or none has arrived for a while; the others go on
   * loading.
   */
  readonly download: (keys: readonly string[]) => Promise<number>
}

type Options = {
  readonly session: ModuleSession
  /** Sends a file as Base64 text. */
  readonly upload: (content: string, name: string) => Promise<ApiResult<{ readonly key: string }>>
}

/** How long a download waits for the next of its files (ms). */
const QUIET = 20_000

/** A refusal can come with status 200, but no picture is as short. */
const isWorthKeeping = (bytes: number): boolean => bytes > 512

const orFailed = <T>(work: Promise<T>): Promise<T | 'failed'> =>
  work.catch(error => {
    console.warn('A picture cannot be read.', error)
    return 'failed'
  })

/** Copies a picture to where it stays on this phone. */
export const keepCopy: StorePicture = picture =>
  orFailed(keepPicture(picture.uri ?? '').then(uri => ({ ...picture, uri })))

/** The pictures and files of a ticket module, which come and go with the module's own session. */
export function createTicketMedia({ session, upload }: Options): TicketMedia {
  const inTurn = createTurns(4)

  async function headers(url: string): Promise<Record<string, string>> {
    const { cookie } = session.current()
    return cookie && isServiceAddress(url) ? { cookie } : {}
  }

  async function bring(key: string): Promise<void> {
    const path = pathIn('media', key)
    if (await fileExists(path)) return
    const url = await storedAddress(key)
    const request = { url, path, headers: () => headers(url), inTurn, isWorthKeeping }
    await fetchFile({ ...request, neverChanges: true })
  }

  async function send(picture: TicketPicture): ReturnType<StorePicture> {
    const content = picture.uri ? await readPicture(picture.uri) : null
    if (content === null) return 'gone'
    const { code, data } = await upload(content, picture.name ?? '')
    if (code !== '0') return typeof code === 'string' ? 'refused' : 'failed'
    if (!data?.key) return 'failed'
    // Its key leads to it without a connection, too.
    await copyFile(picture.uri!, pathIn('media', data.key)).catch(() => {})
    const uploadTime = dayjs().format('YYYY-MM-DD HH:mm:ss')
    return { ...picture, key: data.key, uploadUser: session.current().userName, uploadTime }
  }

  return {
    pictures: createPictureCache({ addressOf: storedAddress, headers, isWorthKeeping }),
    upload: picture => orFailed(send(picture)),
    keep: keepCopy,
    download: keys =>
      new Promise(resolve => {
        const wanted = [...new Set(keys)].filter(isFileName)
        let missing = wanted.length
        const end = () => resolve(missing)
        let timer = setTimeout(end, QUIET)
        const bringing = wanted.map(async key => {
          await bring(key)
          missing -= 1
          clearTimeout(timer)
          timer = setTimeout(end, QUIET)
        })
        void Promise.allSettled(bringing).then(outcomes => {
          clearTimeout(timer)
          end()
          const lost = outcomes.filter(({ status }) => status === 'rejected')
          if (lost.length > 0) console.warn('Files were not kept.', lost)
        })
      }),
  }
}
