/*
 * Runs the device editor against a store whose requests are answered by hand, through a rejected
 * name, a logout and a refused save to one that succeeds. The order of the answers matters: each
 * save loads the newest ledger before it sends the update.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import {
  getDeviceModels,
  loadDeviceDetail,
  manualUpdateDevice,
} from '@/app/assets/data/actions/deviceActions'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { toast } from '@/app/ui/dialogs/toast'
import { DeviceInfoEditor } from './DeviceInfoEditor'
import { deviceRecord, startValues } from './deviceLedger'

const DEVICE = {
  ParentId: 3,
  CustomerId: 2001,
  JoinType: 9,
  Factory: '塔沃电气',
  Class: '变频与驱动',
  DeviceType: '变频器',
  Specification: 'TD300',
  LedgerParameters: [{ Name: '生产日期', Values: ['2024-03-05'] }],
}

test('a new name is saved over the newest ledger, also after a refusal and a new login', async () => {
  const onRenamed = jest.fn()
  const say = jest.spyOn(toast, 'showTip').mockImplementation()
  const checkName = (name: string) => (name === '泵' ? '名称太短' : undefined)
  const inputs = { title: '编辑设备', name: '水泵', id: 7, device: DEVICE, onRenamed, checkName }
  const { answer, fail, waiting, store, scene } = renderWithStore(props => (
    <DeviceInfoEditor {...props} {...inputs} />
  ))
  const save = () => fireEvent.press(screen.getByTestId('assets.edit.save'))
  save()
  // The press sent no update: without the catalogue the form is not complete, so the only request
  // is the one for the catalogue.
  expect(waiting()).toEqual([getDeviceModels().url])
  await act(async () => answer(getDeviceModels(), {}))
  fireEvent.changeText(screen.getByTestId('assets.edit.name'), '泵 ')
  save()
  expect(say).toHaveBeenCalledWith('名称太短', undefined, expect.anything())
  // The name is checked without its blanks, as '泵', and the objection stops the save before it
  // loads anything.
  expect(waiting()).toEqual([])
  fireEvent.changeText(screen.getByTestId('assets.edit.name'), ' 1号水泵 ')
  act(() => void store.dispatch({ type: 'LOGOUT_SUCCESS' }))

  const newest = { ...DEVICE, Name: '循环泵', Specification: 'TD500' }
  // The model is the newest 'TD500', not the 'TD300' that the editor was opened with, since only
  // the name was edited.
  const record = deviceRecord({}, startValues('', { ...newest, Name: '1号水泵' }), newest)
  const saving = manualUpdateDevice({ ...record, Id: 7, ParentId: 3, CustomerId: 2001 })
  save()
  await act(async () => answer(loadDeviceDetail(7), newest))
  await act(async () => fail(saving, { Error: '050001201005' }))
  // The refusal leaves the editor open with its entries, so the same save can be pressed again.
  expect(scene.navigation.pop).not.toHaveBeenCalled()
  save()
  await act(async () => answer(loadDeviceDetail(7), newest))
  await act(async () => answer(saving, true))
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
  expect(onRenamed).toHaveBeenCalledWith('1号水泵')
})
