import { useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { LoadedPage, WebPageHandle } from '@/platform/webPage'
import { useTraceSwitch } from './useTraceSwitch'
import { WebPageBody } from './WebPageBody'

type Props = SceneProps & {
  readonly url: string
  /** Without it, the page's own title shows. */
  readonly title?: string
  /** Adds the switch for the usage analytics to the page. */
  readonly showPrivacyAction?: boolean
  readonly doBack?: () => void
}

const Failure = () => <PlainText style={styles.failure}>页面加载失败,请检查网络</PlainText>

/** A web page as a screen. Going back goes through the pages that were opened in it first. */
export function WebPageView({ url, title, showPrivacyAction, doBack, ...screen }: Props) {
  const body = useRef<WebPageHandle>(null)
  const [page, setPage] = useState<Partial<LoadedPage>>({})
  const traceSwitch = useTraceSwitch(body, showPrivacyAction)

  const goBack = () => {
    if (page.canGoBack) body.current?.goBack()
    else if (doBack) doBack()
    else screen.navigation.pop()
  }

  return (
    <Screen {...screen} title={title || page.title} onBack={goBack}>
      <WebPageBody
        ref={body}
        url={url}
        onLoaded={loaded => {
          setPage(loaded)
          traceSwitch.addToPage()
        }}
        onMessage={showPrivacyAction ? traceSwitch.takeMessage : undefined}
        renderFailure={() => <Failure />}
      />
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    failure: { fontSize: 15, textAlign: 'center', color: appTheme.vhTextPrimary },
  }),
)
