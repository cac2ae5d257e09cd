/*
 * Runs the slices of scanning and of binding codes with answers given by hand. The first part
 * checks what the state says for each kind of answer and failure, and who tells the user, the
 * screen or the alert. The last test follows a small tree of nodes through the filter and through
 * a change of its codes.
 */
import { privilege } from '@/app/core/session/privilege'
import { testRun } from '@/app/core/testing/testRun'
import {
  filterBindHierarchy,
  loadBindHierarchyById,
} from '@/app/assets/data/actions/buildingActions'
import {
  bindAssetHierarchy,
  loadAssetWithQrcode,
  updateEntry,
  updateScanDeviceData,
} from '@/app/assets/data/actions/scanActions'
import { hierarchyBindData } from './bindHierarchySlice'
import { NOT_ENTERED, UNKNOWN_CODE } from './scanFailures'
import { scan } from './scanSlice'

const PANEL = { Type: 4, HierarchyId: 7, Name: 'AA1' }

// Each row holds a name, the answer of the service, what the scan is for, and the part of the
// state that has to come out.
test.each<[string, object, { binds?: boolean; adds?: boolean }, object]>([
  ['a panel', PANEL, {}, { dataPanel: { Id: 7, Name: 'AA1', Type: 4 }, QRCodeAlreadyBind: true }],
  ['of nobody', { Type: null }, {}, { errorMessage: UNKNOWN_CODE, QRCodeAlreadyBind: false }],
  ['without a type', {}, {}, { errorMessage: UNKNOWN_CODE, QRCodeAlreadyBind: false }],
  ['to be bound', { Type: null }, { binds: true }, { errorMessage: null }],
  ['not entered', { IsLogbook: true }, {}, { errorMessage: NOT_ENTERED }],
  [
    'not entered, for a panel',
    { IsLogbook: true },
    { adds: true },
    { errorMessage: null, isLogbookUrlNotReg: true },
  ],
])('a code %s', (_, found, { binds = false, adds = false }, expected) => {
  // The row 'not entered' expects NOT_ENTERED, which the reducer gives only when the action
  // carries mayRegister; otherwise it says UNKNOWN_CODE.
  privilege.setPrivilegeCodes({ customer_display: ['2176'] })
  const { ask, send, state } = testRun(scan)
  // This has to come before the answer, since the reducer reads isFromPanelAdd from the state when
  // the answer arrives.
  send(updateEntry({ isFromPanelAdd: adds }))
  ask(loadAssetWithQrcode({}, adds, binds)).answer(found)
  expect(state()).toMatchObject({ isFetching: false, ...expected })
})

test('the scan screen says why a scan failed, and the alert says the rest', () => {
  const { ask, send, state } = testRun(scan)
  const code = (binds: boolean) => ask(loadAssetWithQrcode({}, false, binds))
  expect(code(false).fail({ Error: '050001201914' })).toBeNull()
  expect(state().errorMessage).toContain('还未在系统中注册')
  // The same code while binding: the alert stays silent as before, but now the screen has no text
  // either.
  expect(code(true).fail({ Error: '050001201914' })).toBeNull()
  expect(state().errorMessage).toBeNull()
  expect(code(false).fail({ Error: '500' })).toEqual({ Error: '500' })

  ask(updateScanDeviceData({ DeviceId: 1 })).fail({ Error: '050001201005' })
  expect(state()).toMatchObject({ errorToast: '设备名称重复', nameExist: true, hasAuth: false })
  // Even an action that no clause knows clears the flag.
  expect(send({ type: 'ANYTHING' }).nameExist).toBe(false)
})

test('a code moves to the node that it is bound to, and what is found shows where it stands', () => {
  const { ask, send, state } = testRun(hierarchyBindData)
  const circuit = {
    Id: 4,
    Name: 'Pumps',
    Type: 200,
    Children: [{ Id: 5, Name: 'Meter 1', Type: 5 }],
  }
  // It stands in the panel, not in the circuit before it.
  const device = { Id: 6, Name: 'Meter 2', Type: 5, QRCode: 'Q' }
  const panel = { Id: 3, Name: 'Panel', Type: 4, Children: [circuit, device] }
  const room = { Id: 2, Name: 'Meter room', Type: 3, Children: [panel] }
  ask(loadBindHierarchyById(1, false)).answer({ Name: 'Mill', Children: [room] })
  const found = () => state().filterData.map(({ Name }) => Name)

  // Only the device has this text in its name. The room and the panel stay because they lead to
  // it, and the circuit goes.
  send(filterBindHierarchy('meter 2'))
  expect(found()).toEqual(['Meter room', 'Panel', 'Meter 2'])
  // Case does not count. 'Pumps' does not match, but stays as the parent of 'Meter 1'.
  send(filterBindHierarchy('METER'))
  expect(found()).toEqual(['Meter room', 'Panel', 'Pumps', 'Meter 1', 'Meter 2'])

  // One sign for each node in the order of the list: room, panel, circuit, first meter, second
  // meter.
  const codes = () =>
    state()
      .data?.map(({ QRCode }) => QRCode ?? '-')
      .join('')
  // No node has the id 99, so the code stays with the last node.
  ask(bindAssetHierarchy({})).answer({ QRCode: 'Q', HierarchyId: 99 })
  expect(codes()).toBe('----Q')
  // The panel is second in the list; the code appears there and leaves the device, so it is never
  // in two places.
  ask(bindAssetHierarchy({})).answer({ QRCode: 'Q', HierarchyId: 3 })
  expect(codes()).toBe('-Q---')
})
