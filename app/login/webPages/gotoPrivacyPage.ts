import { appInfo } from '@/app/core/session/appInfo'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const WebPageView = lazyScreen(() => import('./WebPageView'), 'WebPageView')

/** Opens the privacy page of this build, with the switch for usage analytics at its end. */
export const gotoPrivacyPage = (navigation: Navigation): void =>
  pushScene(navigation, {
    id: 'webpage',
    component: WebPageView,
    passProps: { url: appInfo.get()?.privacyEntryUri ?? '', showPrivacyAction: true },
  })
