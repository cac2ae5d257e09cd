import { AppRegistry } from 'react-native'
import { privilege } from '@/app/core/session/privilege'
import { getColorScheme } from '@/platform/colorScheme'
import { isTextLarge } from './address'
import { Gallery } from './Gallery'
import { enlargeTexts } from './largeText'
import { joinSession } from './session'

const KEY = 'Gallery'

if (isTextLarge) enlargeTexts()
document.title = 'UI kit'
// What the browser draws itself, scroll bars and system alerts, follows the switch too.
document.documentElement.style.colorScheme = getColorScheme() ?? ''
// Enough to see what a privilege shows, and what the lack of one hides.
const rights = privilege.CodeMap
privilege.setPrivilegeCodes({
  customer_display: [
    rights.AlarmRead,
    rights.OMTicketFull,
    rights.TicketExecutePrivilegeCode,
    rights.TicketEditPrivilegeCode,
    rights.AssetEditPrivilegeCode,
    rights.RegDeviceFullPrivilegeCode,
    rights.LogLookPrivilegeCode,
    rights.LogFullPrivilegeCode,
  ],
})

AppRegistry.registerComponent(KEY, () => Gallery)
void joinSession().then(() =>
  AppRegistry.runApplication(KEY, { rootTag: document.getElementById('root') }),
)
