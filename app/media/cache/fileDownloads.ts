import {
  downloadFile,
  fileExists,
  fileSize,
  moveFile,
  removeFile,
  type Download,
} from '@/platform/files'
import type { InTurn } from './turns'

/** A refused file was answered, but not with 200, or it is not worth keeping. */
export type FetchOutcome = 'kept' | 'refused'

export type FileRequest = Pick<Download, 'url' | 'path' | 'onProgress' | 'signal'> & {
  readonly headers?: () => Promise<Readonly<Record<string, string>>>
  /** Keeps a download waiting while enough others run. */
  readonly inTurn?: InTurn
  readonly isWorthKeeping?: (bytes: number) => boolean
  /** Its name means this content for good: what has come by now is not loaded again. */
  readonly neverChanges?: boolean
  /** Called when the whole file has come, before it gets its name. */
  readonly beforeKept?: () => Promise<void>
}

type Running = {
  readonly askers: Set<FileRequest>
  readonly controller: AbortController
  readonly outcome: Promise<FetchOutcome>
}

/** By target: whoever asks for the same file waits for the same download. */
const running = new Map<string, Running>()

const atOnce: InTurn = work => work()

/** Only a whole file ever stands under its name. */
async function download(
  { url, path, headers, inTurn = atOnce, isWorthKeeping, neverChanges, beforeKept }: FileRequest,
  askers: ReadonlySet<FileRequest>,
  signal: AbortSignal,
): Promise<FetchOutcome> {
  if (neverChanges && (await fileExists(path))) return 'kept'
  const part = `${path}.part`
  try {
    const load = async () =>
      downloadFile({
        url,
        headers: await headers?.(),
        path: part,
        signal,
        onProgress: (written, total) => askers.forEach(asker => asker.onProgress?.(written, total)),
      })
    const status = await inTurn(load, signal)
    if (status !== 200) return 'refused'
    if (isWorthKeeping && !isWorthKeeping(await fileSize(part))) return 'refused'
    await beforeKept?.()
    await moveFile(part, path)
    return 'kept'
  } finally {
    await removeFile(part)
  }
}

function start(request: FileRequest): Running {
  const { path } = request
  const askers = new Set<FileRequest>()
  const controller = new AbortController()
  const outcome = download(request, askers, controller.signal).finally(() => running.delete(path))
  const started = { askers, controller, outcome }
  running.set(path, started)
  return started
}

/** The download ends early when the last who asked for it has left. */
function join({ askers, controller, outcome }: Running, request: FileRequest) {
  return new Promise<FetchOutcome>((resolve, reject) => {
    const leave = () => {
      askers.delete(request)
      if (askers.size === 0) controller.abort()
      reject(new Error('The download was cancelled.'))
    }
    askers.add(request)
    request.signal?.addEventListener('abort', leave)
    outcome.then(resolve, reject).finally(() => request.signal?.removeEventListener('abort', leave))
  })
}

/** Rejects when no answer came, or when the one who asked has left. */
export async function fetchFile(request: FileRequest): Promise<FetchOutcome> {
  let shared = running.get(request.path)
  // A download that everybody has left still tidies up behind it.
  while (shared?.controller.signal.aborted) {
    await shared.outcome.catch(() => {})
    shared = running.get(request.path)
  }
  if (request.signal?.aborted) throw new Error('The download was cancelled.')
  return join(shared ?? start(request), request)
}
