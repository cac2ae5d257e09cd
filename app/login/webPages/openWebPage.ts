import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { openLink } from '@/platform/links'
import { isShownInApp } from '@/platform/pageAddress'

// The first screen of a new user doesn't wait for the code of web pages.
const WebPageView = lazyScreen(() => import('./WebPageView'), 'WebPageView')

/** Opens a page inside the app, or in the browser where it does not belong to the app. */
export function openWebPage(
  navigation: Navigation,
  title: string,
  url: string,
  id = 'web_page_privacy',
): void {
  if (isShownInApp(url)) {
    pushScene(navigation, { id, component: WebPageView, passProps: { title, url } })
  } else {
    openLink(url).catch(error => console.warn('The page did not open.', error))
  }
}
