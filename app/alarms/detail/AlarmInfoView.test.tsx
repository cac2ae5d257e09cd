import { act, fireEvent, screen } from '@testing-library/react-native'
import { alarmListSlice } from '@/app/alarms/alarmListSlice'
import { AlarmType } from '@/app/alarms/alarmRecords'
import { resolveAlarm } from '@/app/alarms/alarmRequests'
import { onAppEvent } from '@/app/core/common/appEvents'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { requestsByHand } from '@/app/core/testing/requestsByHand'
import { goOnline } from '@/app/media/cache/testOnline'
import { AlarmInfoView } from './AlarmInfoView'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const NOW = 1_700_000_000
const ALARM = {
  id: 7,
  uniqueId: 'U7',
  businessKey: 'AL7',
  businessStatus: 1,
  alarmType: AlarmType.yw,
  typeName: 'Too hot',
  locationName: 'Mill',
  alarmTime: NOW - 90,
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

let service: ReturnType<typeof requestsByHand>
beforeEach(() => {
  service = requestsByHand()
  jest.spyOn(Date, 'now').mockReturnValue(NOW * 1000)
  privilege.setPrivilegeCodes({ customer_display: ['10049'] })
  goOnline()
})

const openDetail = () =>
  renderWithStore(props => <AlarmInfoView {...props} alarm={ALARM} />, {
    user: { Id: 1, username: 'li' },
    slices: { alarmList: alarmListSlice },
  })

test('an alarm is resolved after a question; after a refusal the page shows how it ended', async () => {
  const othersTold = jest.fn()
  onAppEvent('dataChanged', othersTold)
  const { fail, scene } = openDetail()
  const reason = 'Deactive the alarm manually'
  const call = resolveAlarm({
    reset_type: 1,
    uniqueid: 'U7',
    alarmId: 7,
    reset_time: NOW,
    reset_value: reason,
    reset_description: reason,
    update_user: 'li',
  })
  const resolve = () => {
    press('Deactive')
    press('Resolve')
  }
  expect(screen.getByText('1m30s')).toBeVisible()
  resolve()
  await act(async () => fail(call))
  expect(screen.getByText(/may have been deactivated/)).toBeVisible()
  await service.answer('getAlarmInfo', { resetTime: null })
  expect(scene.navigation.pop).not.toHaveBeenCalled()

  resolve()
  await act(async () => fail(call))
  const end = { resetType: 2, resetTime: NOW - 30, updateUser: 'system' }
  await service.answer('getAlarmInfo', end)
  expect(screen.getByText(/^Data is normal/)).toBeVisible()
  expect(screen.queryByRole('button', { name: 'Deactive' })).toBeNull()
  expect(othersTold).toHaveBeenCalledTimes(2)

  const other = openDetail()
  resolve()
  await act(async () => other.answer(call, true))
  expect(other.scene.navigation.pop).toHaveBeenCalledTimes(1)
})

test('a ticket that somebody else has made is found before one is offered', async () => {
  openDetail()
  expect(screen.queryByText('Create Ticket')).toBeNull()
  await service.answer('ticket/pageList', { list: [{ id: 't1', ownerId: 'AL7' }] })
  expect(screen.getByRole('button', { name: 'View Ticket' })).toBeVisible()
  expect(screen.queryByRole('button', { name: 'Create Ticket' })).toBeNull()

  openDetail()
  await service.answer('ticket/pageList', { list: null })
  expect(screen.getByRole('button', { name: 'Create Ticket' })).toBeVisible()
})
