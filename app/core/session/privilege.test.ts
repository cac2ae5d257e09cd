import {
  getCommandBillPermission,
  getJobBillPermission,
  getOperateBillPermission,
} from './billPermissions'
import { modulePrivileges } from './modulePrivileges'
import { privilege, type Right } from './privilege'

test.each<[string, readonly string[] | undefined, Right, boolean]>([
  ['the code as a text', ['10049'], '10049', true],
  ['the code as a number', ['10049'], 10049, true],
  ['the name of the code', ['10049'], 'OMTicketFull', true],
  ['another code', ['10049'], '10050', false],
  ['feedback with an empty list', [], 'FeedbackPrivilegeCode', true],
  ['the code of feedback', [], '0', false],
  ['feedback without a list', undefined, 'FeedbackPrivilegeCode', false],
])('%s', (_, customer_display, code, isGranted) => {
  privilege.setPrivilegeCodes({ customer_display })
  expect(privilege.hasAuth(code)).toBe(isGranted)
})

test('a module is open to those who may view it, unless it has no such code', () => {
  privilege.setPrivilegeCodes({ customer_display: ['10050'] })
  const { QOX_TICKET_VIEW_MANAGEMENT, QOX_TICKET_EDIT_MANAGEMENT, SERVICE_EDIT } = modulePrivileges
  expect(privilege.checkModulePermission(QOX_TICKET_VIEW_MANAGEMENT)).toBe(true)
  expect(privilege.checkModulePermission(QOX_TICKET_EDIT_MANAGEMENT)).toBe(false)
  expect(privilege.checkModulePermission(SERVICE_EDIT)).toBe(false)
})

test('bill permissions add up', () => {
  expect(getJobBillPermission(['7107', '7110'])).toEqual({ canRead: true, canExe: true })
  expect(getOperateBillPermission(['7104', '7110'])).toEqual({ canRead: true, canCreate: true })
  expect(getCommandBillPermission()).toEqual({})
})
