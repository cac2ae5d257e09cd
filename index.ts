import { AppRegistry } from 'react-native'
import { App } from '@/app/shell/start/App'
import { loadFonts } from '@/platform/fonts'
import { startOnPage } from '@/platform/startOnPage'

const KEY = 'Vorn'

loadFonts()
AppRegistry.registerComponent(KEY, () => App)
// Production bundles leave the gallery of the UI kit out.
startOnPage(KEY, __DEV__ ? { '/gallery': () => import('@/gallery/open') } : undefined)
