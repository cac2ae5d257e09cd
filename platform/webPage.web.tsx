import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import type { LoadedPage, WebPageHandle, WebPageProps } from './webPage'

export type { LoadedPage, WebPageHandle, WebPageProps }

/** What a phone's web view gives to its pages. */
const BRIDGE =
  'ReactNativeWebView = { postMessage: text => parent.postMessage(text, location.origin) }'

/** Null while the frame shows a page that keeps to itself. */
const openWindow = (frame: HTMLIFrameElement | null): Window | null =>
  frame?.contentDocument ? frame.contentWindow : null

function run(page: Window | null, script: string): void {
  if (!page) return
  const element = page.document.createElement('script')
  element.textContent = script
  page.document.body.append(element)
}

/** Each entry of the frame's history remembers how many pages lie before it. */
function depthOf({ history }: Window, last: number): number {
  const held = (history.state as { depth?: number } | null)?.depth
  if (held === undefined) history.replaceState({ depth: last + 1 }, '')
  return held ?? last + 1
}

/** A web page inside a screen: a frame, with a page from the app's own server. */
export function WebPage({ url, ref, onLoaded, onFailed, onMessage }: WebPageProps) {
  const address = `/-/page?url=${encodeURIComponent(url)}`
  const frame = useRef<HTMLIFrameElement>(null)
  const depth = useRef(-1)
  // A frame does not tell how its page was answered, so the page is asked for once before.
  const [answer, setAnswer] = useState<{ readonly isRefused: boolean } | null>(null)

  const failed = useEffectEvent(onFailed)
  useEffect(() => {
    const asking = new AbortController()
    fetch(address, { signal: asking.signal })
      .then(({ ok, status }) => (status === 502 ? failed() : setAnswer({ isRefused: !ok })))
      .catch(() => asking.signal.aborted || failed())
    return () => asking.abort()
  }, [address])

  const received = useEffectEvent(({ source, data }: MessageEvent) => {
    if (source && source === frame.current?.contentWindow) onMessage?.(String(data))
  })
  useEffect(() => {
    const listener = (event: MessageEvent) => received(event)
    addEventListener('message', listener)
    return () => removeEventListener('message', listener)
  }, [])

  useImperativeHandle(ref, () => ({
    goBack: () => openWindow(frame.current)?.history.back(),
    run: script => run(openWindow(frame.current), script),
    post: text => openWindow(frame.current)?.postMessage(text, location.origin),
  }))

  const loaded = () => {
    const page = openWindow(frame.current)
    if (page) depth.current = depthOf(page, depth.current)
    if (onMessage) run(page, BRIDGE)
    onLoaded({
      title: page?.document.title ?? '',
      canGoBack: depth.current > 0,
      isRefused: depth.current <= 0 && answer?.isRefused === true,
    })
  }

  if (!answer) return null
  return (
    <iframe
      ref={frame}
      data-testid="web.frame"
      title={url}
      src={address}
      onLoad={loaded}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  )
}
