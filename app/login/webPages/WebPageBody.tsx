import { useState, type ReactNode, type Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { WebPage, type LoadedPage, type WebPageHandle } from '@/platform/webPage'

type Props = {
  readonly url: string
  readonly ref?: Ref<WebPageHandle>
  readonly onLoaded?: (page: LoadedPage) => void
  readonly onMessage?: (text: string) => void
  /** An error page of the server counts as a failure, too. */
  readonly isStrict?: boolean
  readonly renderFailure: (retry: () => void) => ReactNode
}

/** A web page with a sign of life while it loads, and what stands in its place when it can't. */
export function WebPageBody({ url, ref, onLoaded, onMessage, isStrict, renderFailure }: Props) {
  const [stage, setStage] = useState<'loading' | 'shown' | 'failed'>('loading')
  const [attempt, setAttempt] = useState(0)

  const loaded = (page: LoadedPage) => {
    setStage(isStrict && page.isRefused ? 'failed' : 'shown')
    onLoaded?.(page)
  }
  const retry = () => {
    setStage('loading')
    setAttempt(attempt + 1)
  }

  return (
    <View style={styles.body}>
      <WebPage
        key={attempt}
        ref={ref}
        url={url}
        onLoaded={loaded}
        onFailed={() => setStage('failed')}
        onMessage={onMessage}
      />
      {stage === 'loading' && (
        <View style={[StyleSheet.absoluteFill, styles.loading]}>
          <LoadingView />
        </View>
      )}
      {stage === 'failed' && (
        <View style={[StyleSheet.absoluteFill, styles.failure]}>{renderFailure(retry)}</View>
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    body: { flex: 1, backgroundColor: appTheme.vhBgContainer },
    loading: { pointerEvents: 'none' },
    // Covers the web view's own error page.
    failure: {
      alignItems: 'center',
      justifyContent: 'center',
      padding: 24,
      backgroundColor: appTheme.vhBgContainer,
    },
  }),
)
