import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { openLink } from '@/platform/links'
import { isShownInApp } from '@/platform/pageAddress'

const WebPageView = lazyScreen(() => import('./WebPageView'), 'WebPageView')

/** Opens a page inside the app, or in the browser where it does not belong to the app. */
export function openWebPage(navigation: Navigation, title: string, url: string): void {
  if (isShownInApp(url)) {
    const passProps = { title, url }
    pushScene(navigation, { id: 'web_page_privacy', component: WebPageView, passProps })
  } else {
    openLink(url).catch(error => console.warn('The page did not open.', error))
  }
}
