import { AppRegistry } from 'react-native'
import { App } from '@/app/shell/start/App'
import { loadFonts } from '@/platform/fonts'
import { startOnPage } from '@/platform/startOnPage'

const KEY = 'Vorn'

loadFonts()
AppRegistry.registerComponent(KEY, () => App)
startOnPage(KEY)
