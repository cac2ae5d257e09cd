import { useEffect, useEffectEvent, useRef, useState } from 'react'

type Picture = {
  /** The file on this phone. */
  readonly uri?: string
  /** With a new number, the same file is uploaded again. */
  readonly choice?: number
  /** The owner knows it to be uploaded. */
  readonly loaded: boolean
  readonly send: (onProgress: (sent: number, total: number) => void) => Promise<string>
  readonly onSent: (reply: string) => void
  readonly onFailed?: () => void
}

type Upload = {
  readonly picture?: string
  readonly percent: number
  readonly outcome?: 'sent' | 'failed'
}

/**
 * Uploads the picture when it is first shown, and any other that takes its place: what is still
 * heard of the earlier one then counts no more. Leaving the screen ends no upload.
 */
export function useUpload({ uri, choice, loaded, send, onSent, onFailed }: Picture) {
  const picture = uri && [uri, choice].join(' ')
  const [last, setLast] = useState<Upload>({ picture, percent: 0 })
  const [attempt, setAttempt] = useState(0)
  const shown = useRef<string>(undefined)
  const finish = useEffectEvent(onSent)
  const tellFailure = useEffectEvent(() => onFailed?.())

  const start = useEffectEvent(async (started = '') => {
    const isFirst = shown.current === undefined
    shown.current = started
    if (!started || (loaded && !isFirst)) return
    const report = (upload: Omit<Upload, 'picture'>) => {
      if (shown.current === started) setLast({ ...upload, picture: started })
    }
    let reply: string
    try {
      reply = await send((sent, total) => report({ percent: (100 * sent) / total }))
    } catch (error) {
      console.warn('A picture was not uploaded.', error)
      report({ percent: 0, outcome: 'failed' })
      if (shown.current === started) tellFailure()
      return
    }
    report({ percent: 100, outcome: 'sent' })
    if (shown.current === started) finish(reply)
  })
  useEffect(() => void start(picture), [picture, attempt])

  const { percent, outcome } = last.picture === picture ? last : { percent: 0 }
  function retry() {
    setLast({ picture, percent: 0 })
    setAttempt(attempt + 1)
  }
  return { percent, outcome, retry }
}
