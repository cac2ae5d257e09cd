import { AppRegistry } from 'react-native'
import { App } from '@/app/shell/start/App'
import { pages } from '@/gallery/pages'
import { loadFonts } from '@/platform/fonts'
import { startOnPage } from '@/platform/startOnPage'

const KEY = 'Vorn'

loadFonts()
AppRegistry.registerComponent(KEY, () => App)
startOnPage(KEY, pages)
