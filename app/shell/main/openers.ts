import { mayReadCommandBill, mayReadJobBill } from '@/app/core/session/billPermissions'
import { modulePrivileges, type ModulePrivilege } from '@/app/core/session/modulePrivileges'
import { privilege } from '@/app/core/session/privilege'
import type { WorkOrderInputs } from '@/app/tickets/detail/WorkOrderDetail'
import { toast } from '@/app/ui/dialogs/toast'
import type { Navigation } from '@/app/ui/scene/scene'
import { hasUnsavedWork } from '@/app/ui/scene/unsavedWork'
import { afterInteractions } from '@/platform/afterInteractions'
import { detailDoors, type AlarmInputs } from './detailDoors'

const REFUSAL_SECONDS = 3.5
const nothing = () => {}

/** Lies directly above the frame: whatever was open goes first, unless it holds something unsaved. */
function openAboveFrame(navigation: Navigation, open: () => void): void {
  if (navigation.canGoBack() && !hasUnsavedWork()) navigation.popToTop()
  afterInteractions(open)
}

function orRefuse(isAllowed: boolean): boolean {
  if (!isAllowed)
    toast.showInfo('您没有这一项的查看权限，请联系系统管理员', undefined, REFUSAL_SECONDS)
  return isAllowed
}

const mayView = (...modules: readonly ModulePrivilege[]): boolean =>
  orRefuse(modules.some(privilege.checkModulePermission))

type Alarm = Pick<AlarmInputs, 'alarmId' | 'fromHex'>

export function gotoTicketDetail(navigation: Navigation, ticket: WorkOrderInputs): void {
  const { QOX_TICKET_VIEW_MANAGEMENT, QOX_TICKET_EDIT_MANAGEMENT } = modulePrivileges
  if (!mayView(QOX_TICKET_VIEW_MANAGEMENT, QOX_TICKET_EDIT_MANAGEMENT)) return
  openAboveFrame(navigation, () => detailDoors.workOrder(navigation, ticket))
}

export function gotoAlarmDetail(navigation: Navigation, alarm: Alarm): void {
  if (!mayView(modulePrivileges.SP_FAULT_ALARM)) return
  const inputs = { ...alarm, onPostingCallback: nothing }
  openAboveFrame(navigation, () => detailDoors.alarm(navigation, inputs))
}

export function gotoJobBillDetail(navigation: Navigation, billId: string): void {
  if (!orRefuse(mayReadJobBill())) return
  openAboveFrame(navigation, () => detailDoors.jobBill(navigation, { billId }))
}

export function gotoCommandBillDetail(navigation: Navigation, billId: string): void {
  if (!orRefuse(mayReadCommandBill())) return
  openAboveFrame(navigation, () => detailDoors.commandBill(navigation, { billId }))
}
