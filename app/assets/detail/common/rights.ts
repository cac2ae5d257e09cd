import { modulePrivileges } from '@/app/core/session/modulePrivileges'
import { privilege } from '@/app/core/session/privilege'

const { QOX_TICKET_VIEW_MANAGEMENT, QOX_TICKET_EDIT_MANAGEMENT } = modulePrivileges

/** The photo, and what is measured and entered by hand. */
export const mayEditAssets = () => privilege.hasAuth('AssetEditPrivilegeCode')
/** To rename and delete nodes that were entered by hand. */
export const mayChangeNodes = () => privilege.hasAuth('RegDeviceFullPrivilegeCode')
export const mayReadLog = () =>
  privilege.hasAuth('LogLookPrivilegeCode') || privilege.hasAuth('LogFullPrivilegeCode')
export const mayReadTickets = () =>
  [QOX_TICKET_VIEW_MANAGEMENT, QOX_TICKET_EDIT_MANAGEMENT].some(privilege.checkModulePermission)
