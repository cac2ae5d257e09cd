import { useEffect, useEffectEvent, useRef, useState } from 'react'

type Picture = {
  /** The file on this phone. */
  readonly uri?: string
  /** The owner knows it to be uploaded. */
  readonly loaded: boolean
  readonly send: (onProgress: (sent: number, total: number) => void) => Promise<string>
  readonly onSent: (reply: string) => void
}

type Upload = {
  readonly uri?: string
  readonly percent: number
  readonly outcome?: 'sent' | 'failed'
}

/**
 * Uploads the picture when it is first shown, and any other that takes its place: what is still
 * heard of the earlier one then counts no more. Leaving the screen ends no upload.
 */
export function useUpload({ uri, loaded, send, onSent }: Picture) {
  const [last, setLast] = useState<Upload>({ uri, percent: 0 })
  const [attempt, setAttempt] = useState(0)
  const shown = useRef<string>(undefined)
  const finish = useEffectEvent(onSent)

  const start = useEffectEvent(async (picture = '') => {
    const isFirst = shown.current === undefined
    shown.current = picture
    if (!picture || (loaded && !isFirst)) return
    const report = (upload: Omit<Upload, 'uri'>) => {
      if (shown.current === picture) setLast({ ...upload, uri: picture })
    }
    let reply: string
    try {
      reply = await send((sent, total) => report({ percent: (100 * sent) / total }))
    } catch (error) {
      console.warn('A picture was not uploaded.', error)
      return report({ percent: 0, outcome: 'failed' })
    }
    report({ percent: 100, outcome: 'sent' })
    if (shown.current === picture) finish(reply)
  })
  useEffect(() => void start(uri), [uri, attempt])

  const upload = last.uri === uri ? last : { percent: 0 }
  function retry() {
    setLast({ uri, percent: 0 })
    setAttempt(attempt + 1)
  }
  return { ...upload, retry }
}
