import { act, fireEvent, screen } from '@testing-library/react-native'
import { alarmListSlice } from '@/app/alarms/alarmListSlice'
import { AlarmType } from '@/app/alarms/alarmRecords'
import { loadAlarmList, loadAllTickets, resolveAlarm } from '@/app/alarms/alarmRequests'
import { firstQuery } from '@/app/alarms/list/useAlarms'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { goOnline } from '@/app/media/cache/testOnline'
import { AlarmInfoView } from './AlarmInfoView'

const NOW = 1_700_000_000
const ALARM = {
  ...{ id: 7, uniqueId: 'U7', businessKey: 'AL7', businessStatus: 1, alarmType: AlarmType.yw },
  ...{ typeName: 'Too hot', locationName: 'Mill', alarmTime: NOW - 90 },
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

beforeEach(() => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW * 1000)
  privilege.setPrivilegeCodes({ customer_display: ['10049'] })
  goOnline()
})

function openDetail() {
  const refreshCallBack = jest.fn()
  const shown = renderWithStore(
    props => <AlarmInfoView {...props} alarm={ALARM} refreshCallBack={refreshCallBack} />,
    { user: { Id: 1, username: 'li' }, slices: { alarmList: alarmListSlice } },
  )
  return { ...shown, refreshCallBack }
}

test('an alarm is resolved after a question, and stays open when that fails', async () => {
  const { answer, fail, scene, refreshCallBack } = openDetail()
  const reason = 'Deactive the alarm manually'
  const call = resolveAlarm({
    ...{ reset_type: 1, uniqueid: 'U7', alarmId: 7, reset_time: NOW },
    ...{ reset_value: reason, reset_description: reason, update_user: 'li' },
  })
  expect(screen.getByText('1m30s')).toBeVisible()
  press('Deactive')
  press('Resolve')
  await act(async () => fail(call))
  expect(screen.getByText(/may have been deactivated/)).toBeVisible()
  expect(scene.navigation.pop).not.toHaveBeenCalled()

  press('Deactive')
  press('Resolve')
  await act(async () => answer(call, true))
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
  expect(refreshCallBack).toHaveBeenCalledTimes(1)
})

test('a ticket can be made once the service says that there is none', async () => {
  const { ask, answer } = openDetail()
  expect(screen.queryByText('Create Ticket')).toBeNull()
  const list = loadAlarmList(firstQuery(AlarmType.yw))
  ask(list)
  await act(async () => answer(list, { pageIndex: 1, list: [ALARM] }))
  const tickets = loadAllTickets(['AL7'], AlarmType.yw)
  ask(tickets)
  await act(async () => answer(tickets, { list: [] }))
  expect(screen.getByRole('button', { name: 'Create Ticket' })).toBeVisible()
})
