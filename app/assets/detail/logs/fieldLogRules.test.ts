/*
 * Checks the rules for deleting and for editing side by side, for own and others' logs.
 */
import type { FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import { lockOf, objectionToDeleting } from './fieldLogRules'

const log: FieldLog = { Id: 1, CreateUserName: 'Li', Content: '', Pictures: [] }
const NO_RIGHT = '您没有这一项的操作权限，请联系系统管理员'

// Without the right, another's log still gets the author's objection to deleting, since authorship
// is checked first there; the lock checks the right first.
test.each([
  ['one’s own', 'Li', true, undefined, undefined],
  ['another’s', 'Wu', true, '仅创建者可以删除这一日志', '仅创建者可以编辑这一日志'],
  ['one’s own, without the right', 'Li', false, NO_RIGHT, ''],
  ['another’s, without the right', 'Wu', false, '仅创建者可以删除这一日志', ''],
])('%s', (_, userName, mayEditAssets, toDelete, toEdit) => {
  const rights = { userName, mayEditAssets, hasFullLog: true }
  expect(objectionToDeleting(log, rights)).toBe(toDelete)
  expect(lockOf(log, rights)).toBe(toEdit)
})
