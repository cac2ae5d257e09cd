import { act, fireEvent, screen } from '@testing-library/react-native'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { requestsByHand } from '@/app/core/testing/requestsByHand'
import { NoticedAlarm } from './NoticedAlarm'
import { loadAlarmById } from './olderRequests'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const ALARM = { id: 9, typeName: 'Too hot', name: 'Phase B', alarmTime: 100, businessKey: 'AL9' }

test('an alarm offers a ticket once the service says that it has none', async () => {
  privilege.setPrivilegeCodes({ customer_display: ['10049'] })
  const service = requestsByHand()
  const onPostingCallback = jest.fn()
  const { answer, fail, scene } = renderWithStore(props => (
    <NoticedAlarm {...props} alarmId="9" onPostingCallback={onPostingCallback} />
  ))
  await act(async () => fail(loadAlarmById('9')))
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }))
  await act(async () => answer(loadAlarmById('9'), ALARM))
  expect(screen.getByText('Too hot')).toBeVisible()
  expect(screen.queryByText('创建报警工单')).toBeNull()

  await service.answer('/ticket/pageList', { list: [] })
  fireEvent.press(screen.getByRole('button', { name: '创建报警工单' }))
  const { alarm, onSaved } = scene.navigation.push.mock.calls[0][1].passProps
  expect(alarm).toMatchObject({ businessKey: 'AL9', typeName: 'Too hot' })
  onSaved()
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
  expect(onPostingCallback).toHaveBeenCalledTimes(1)
})
