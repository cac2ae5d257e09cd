import { modulePrivileges, type ModulePrivilege } from '@/app/core/session/modulePrivileges'
import { privilege } from '@/app/core/session/privilege'
import { toast } from '@/app/ui/dialogs/toast'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { afterInteractions } from '@/platform/afterInteractions'
import { detailScreens, type DetailInputs } from './detailScreens'

const REFUSAL_SECONDS = 3.5
const nothing = () => {}

/** Lies directly above the frame: whatever was open goes first. */
function openAboveFrame<Name extends keyof DetailInputs>(
  navigation: Navigation,
  name: Name,
  passProps: DetailInputs[Name],
): void {
  if (navigation.canGoBack()) navigation.popToTop()
  afterInteractions(() => pushScene(navigation, { ...detailScreens[name], passProps }))
}

function mayView(...modules: readonly ModulePrivilege[]): boolean {
  const isAllowed = modules.some(privilege.checkModulePermission)
  if (!isAllowed)
    toast.showInfo('您没有这一项的查看权限，请联系系统管理员', undefined, REFUSAL_SECONDS)
  return isAllowed
}

type Ticket = Pick<DetailInputs['WorkOrderDetail'], 'ticketId' | 'fromHex' | 'isFutureTask'>
type Alarm = Pick<DetailInputs['AlarmDetail'], 'alarmId' | 'fromHex'>

export function gotoTicketDetail(navigation: Navigation, ticket: Ticket): void {
  const { QOX_TICKET_VIEW_MANAGEMENT, QOX_TICKET_EDIT_MANAGEMENT } = modulePrivileges
  if (!mayView(QOX_TICKET_VIEW_MANAGEMENT, QOX_TICKET_EDIT_MANAGEMENT)) return
  const passProps = { ...ticket, fromFilterResult: false, onPostingCallback: nothing }
  openAboveFrame(navigation, 'WorkOrderDetail', passProps)
}

export function gotoAlarmDetail(navigation: Navigation, alarm: Alarm): void {
  if (!mayView(modulePrivileges.SP_FAULT_ALARM)) return
  openAboveFrame(navigation, 'AlarmDetail', { ...alarm, onPostingCallback: nothing })
}

export const gotoJobBillDetail = (navigation: Navigation, billId: string): void =>
  openAboveFrame(navigation, 'JobBillPage', { billId })

export const gotoCommandBillDetail = (navigation: Navigation, billId: string): void =>
  openAboveFrame(navigation, 'CommandBillPage', { billId })
