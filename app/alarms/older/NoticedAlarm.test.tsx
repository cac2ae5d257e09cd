import { act, fireEvent, screen } from '@testing-library/react-native'
import { TrackingService } from '@/app/core/common/TrackingService'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { requestsByHand } from '@/app/core/testing/requestsByHand'
import { hierarchyBody, loadHierarchyListV2 } from '@/app/login/customers/hierarchyActions'
import { goOnline } from '@/app/media/cache/testOnline'
import { NoticedAlarm } from './NoticedAlarm'
import { loadAlarmById } from './olderRequests'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const ALARM = {
  id: 9,
  typeName: 'Too hot',
  name: 'Phase B',
  alarmTime: 100,
  businessKey: 'AL9',
  customerId: 2002,
}

test('an alarm offers a ticket once the service says that it has none', async () => {
  privilege.setPrivilegeCodes({ customer_display: ['10049'] })
  const service = requestsByHand()
  const report = jest.spyOn(TrackingService, 'onTrackEvent')
  const onPostingCallback = jest.fn()
  const { answer, fail, scene } = renderWithStore(props => (
    <NoticedAlarm {...props} alarmId="9" onPostingCallback={onPostingCallback} />
  ))
  await act(async () => fail(loadAlarmById('9')))
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }))
  await act(async () => answer(loadAlarmById('9'), ALARM))
  expect(screen.getByText('Too hot')).toBeVisible()
  expect(screen.queryByText('创建报警工单')).toBeNull()
  expect(report.mock.calls).toEqual([
    ['App_ViewAlarmDetail', expect.objectContaining({ customer_id: '2002', position: '' })],
  ])

  await service.answer('/ticket/pageList', { list: [] })
  fireEvent.press(screen.getByRole('button', { name: '创建报警工单' }))
  const { alarm, onSaved } = scene.navigation.push.mock.calls[0][1].passProps
  expect(alarm).toMatchObject({ businessKey: 'AL9', customerId: 2002 })
  onSaved()
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
  expect(onPostingCallback).toHaveBeenCalledTimes(1)
})

test('for an alarm at a site of nobody known, the page says why there is no ticket to make', async () => {
  const service = requestsByHand()
  const { answer, store } = renderWithStore(props => (
    <NoticedAlarm {...props} alarmId="9" onPostingCallback={() => {}} />
  ))
  act(goOnline)
  await act(async () => void store.dispatch({ type: 'SET_CUSTOMER', data: { Id: 7 } }))
  const site = { id: 3, name: 'Mill' }
  await act(async () => answer(loadHierarchyListV2(hierarchyBody(7)), [site]))
  await act(async () => answer(loadAlarmById('9'), { ...ALARM, customerId: null, locationId: 99 }))
  // The alarm's node may be newer than the tree in the store.
  await act(async () => answer(loadHierarchyListV2(hierarchyBody(7)), [site]))
  await service.answer('/ticket/pageList', { list: [] })
  expect(screen.getByText(/belongs to no site/)).toBeVisible()
  expect(screen.queryByText('创建报警工单')).toBeNull()
})
