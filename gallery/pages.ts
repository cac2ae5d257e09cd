import type { OtherPages } from '@/platform/startOnPage'

/** What the browser shows beside the app. Production bundles leave the gallery out. */
export const pages: OtherPages | undefined = __DEV__
  ? { '/gallery': () => import('./open') }
  : undefined
