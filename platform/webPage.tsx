import { useImperativeHandle, useLayoutEffect, useRef, type ReactNode, type Ref } from 'react'
import { StyleSheet } from 'react-native'
import WebView, { type WebViewMessageEvent, type WebViewProps } from 'react-native-webview'
import { STATIC_ORIGINS } from './staticOrigins'

export type LoadedPage = {
  readonly title: string
  readonly canGoBack: boolean
  /** The server answered with an error status; what it sent is shown all the same. */
  readonly isRefused: boolean
}

export type WebPageHandle = {
  readonly goBack: () => void
  /** Runs a script in the page that is shown. */
  readonly run: (script: string) => void
  /** Reaches the page's script as a "message" event. */
  readonly post: (text: string) => void
}

export type WebPageProps = {
  readonly url: string
  readonly ref?: Ref<WebPageHandle>
  readonly onLoaded: (page: LoadedPage) => void
  readonly onFailed: () => void
  /** The page's script sends texts with `ReactNativeWebView.postMessage`. */
  readonly onMessage?: (text: string) => void
}

/** No file of the phone can be read from a page. */
const SAFETY: WebViewProps = {
  allowFileAccess: false,
  allowFileAccessFromFileURLs: false,
  allowUniversalAccessFromFileURLs: false,
  mixedContentMode: 'compatibility',
  // Links to anywhere else leave the app.
  originWhitelist: ['https://*', ...STATIC_ORIGINS],
}

/** A web page inside a screen. */
export function WebPage({ url, ref, onLoaded, onFailed, onMessage }: WebPageProps): ReactNode {
  const view = useRef<WebView>(null)
  const isRefused = useRef(false)

  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    run: script => view.current?.injectJavaScript(`${script}\ntrue`),
    post: text => view.current?.postMessage(text),
  }))

  useLayoutEffect(() => {
    const shown = view.current
    return () => shown?.clearCache(true)
  }, [])

  return (
    <WebView
      {...SAFETY}
      ref={view}
      testID="web.frame"
      source={{ uri: url }}
      javaScriptEnabled
      bounces={false}
      style={styles.page}
      onHttpError={() => {
        isRefused.current = true
      }}
      onLoad={({ nativeEvent: { title, canGoBack } }) => {
        onLoaded({ title, canGoBack, isRefused: isRefused.current })
        isRefused.current = false
      }}
      onError={event => {
        // The screen shows the failure, and not the web view.
        event.preventDefault()
        onFailed()
      }}
      // Without a listener, pages get no way to send.
      onMessage={
        onMessage && (({ nativeEvent }: WebViewMessageEvent) => onMessage(nativeEvent.data))
      }
    />
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
