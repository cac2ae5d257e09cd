import { AppRegistry } from 'react-native'
import { privilege } from '@/app/shell/session/privilege'
import { getColorScheme } from '@/platform/colorScheme'
import { isTextLarge } from './address'
import { Gallery } from './Gallery'
import { enlargeTexts } from './largeText'

const KEY = 'Gallery'

if (isTextLarge) enlargeTexts()
document.title = 'UI kit'
// What the browser draws itself, scroll bars and system alerts, follows the switch too.
document.documentElement.style.colorScheme = getColorScheme() ?? ''
// Enough to see what a privilege shows, and what the lack of one hides.
privilege.setPrivilegeCodes({ customer_display: [privilege.CodeMap.AlarmRead] })

AppRegistry.registerComponent(KEY, () => Gallery)
AppRegistry.runApplication(KEY, { rootTag: document.getElementById('root') })
