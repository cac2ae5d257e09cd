import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { onAppEvent } from '@/app/core/common/appEvents'
import { defaultFetch } from '@/app/core/net/networkClient'
import { keptDraft } from '@/app/core/session/keptDrafts'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { hierarchyBody, loadHierarchyListV2 } from '@/app/login/customers/hierarchyActions'
import {
  changeTicketForm,
  createTicket,
  deleteTicket,
} from '@/app/tickets/data/actions/formActions'
import type { AlarmOfTicket, EditedTicket, TicketForm } from '@/app/tickets/data/formRecords'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { openAlerts } from '@/app/ui/dialogs/modalAlert'
import { SceneContext } from '@/app/ui/scene/scene'
import { startOfEdit } from './formStart'
import { bodyOf } from './ticketBody'
import { TicketFormScreen } from './TicketFormScreen'
import type { TicketSubject } from './ticketSubject'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const TICKET: EditedTicket = {
  id: '41',
  ticketType: 4,
  ticketState: 10,
  title: 'Fan',
  content: 'It runs hot.',
  startTime: '2026-03-06 08:00:00',
  assets: [{ assetId: 31, assetName: 'Fan 1', locationId: 3 }],
  executors: [{ userId: 5, userName: 'Li' }],
  extensionProperties: { duration: { unit: '2', value: 3 } },
}
const ALARM: AlarmOfTicket = {
  name: 'Current',
  typeName: 'too high',
  alarmTime: 1_772_000_000,
  level: 3,
  businessKey: 9,
  hierarchyId: 31,
  hierarchyName: 'Fan 1',
  locationId: 3,
}
const SITE = { id: 3, name: 'Site', labels: ['site'] }

const press = (id: string) => act(async () => fireEvent.press(screen.getByTestId(id)))

async function openForm(subject: TicketSubject = { ticket: TICKET }) {
  const endings = { onSaved: jest.fn(), onDeleted: jest.fn() }
  const rendered = renderWithStore(
    props => <TicketFormScreen {...props} {...endings} {...subject} />,
    { user: { Id: 1, CustomerId: 7 } },
  )
  // The form first looks for a draft on the phone.
  await waitFor(() => expect(rendered.waiting()).toHaveLength(1))
  await act(async () => rendered.answer(loadHierarchyListV2(hierarchyBody(7)), [SITE]))
  return { ...rendered, ...endings }
}

test('a change is laid over what others have made of the order, and stays when it is refused', async () => {
  const { store, answer, fail, waiting, scene, onSaved } = await openForm()
  fireEvent.changeText(screen.getByTestId('ticketForm.title'), 'Fan of the transformer')
  const now = {
    ...TICKET,
    content: 'It runs hot. Mind the live parts!',
    startTime: '2026-03-07 09:00:00',
    executors: [...TICKET.executors!, { userId: 6, userName: 'Wu' }],
  }
  jest.mocked(defaultFetch).mockResolvedValue(now)
  const { body } = bodyOf(
    {
      ...selectTickets(store.getState()).ticketCreate,
      ...startOfEdit(now, [SITE]),
      title: 'Fan of the transformer',
    },
    { text: '3', unit: '2' },
    now,
  )
  expect(body).toMatchObject({ endTime: '2026-03-10 09:00:00' })
  const call = createTicket(body!, true)

  await press('ticketForm.save')
  await press('ticketForm.save')
  expect(waiting()).toEqual([call.url])
  await act(async () => fail(call))
  expect(scene.hideHud).toHaveBeenCalled()
  expect(scene.navigation.pop).not.toHaveBeenCalled()
  expect(screen.getByDisplayValue('Fan of the transformer')).toBeVisible()

  await press('ticketForm.save')
  await act(async () => answer(call, true))
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
  expect(onSaved.mock.calls).toEqual([['2026-03-07 09:00']])
})

test('an alarm that has an order by now gets another one only if the user wants it', async () => {
  const { store, waiting, scene } = await openForm({ alarm: ALARM })
  act(() => void store.dispatch(changeTicketForm({ executors: TICKET.executors! })))
  fireEvent.changeText(screen.getByTestId('ticketForm.estimate'), '1')
  jest.mocked(defaultFetch).mockResolvedValue({ list: [TICKET] })
  await press('ticketForm.save')
  await act(async () => fireEvent.press(screen.getByText('Cancel')))
  expect(waiting()).toEqual([])
  expect(scene.hideHud).toHaveBeenCalled()

  await press('ticketForm.save')
  const [create] = screen.getAllByText('Create Ticket').slice(-1)
  await act(async () => fireEvent.press(create!))
  expect(waiting()).toEqual(['/bff/zt/rest/ticket/create'])
})

const titleIn = (store: { readonly getState: () => unknown }) =>
  selectTickets(store.getState()).ticketCreate.title

/** The app ends before the answer to a new order; its executors are changed until then. */
async function saveAndEnd(userIds: readonly number[] = [5]) {
  const { store } = await openForm({ site: SITE })
  const write = (fields: Partial<TicketForm>) =>
    act(async () => void store.dispatch(changeTicketForm(fields)))
  const { assets, executors } = TICKET
  await write({ title: 'Fan', content: 'Hot', assets: assets!, executors: executors! })
  fireEvent.changeText(screen.getByTestId('ticketForm.estimate'), '1')
  await press('ticketForm.save')
  const { body } = bodyOf(selectTickets(store.getState()).ticketCreate, { text: '1', unit: '1' })
  await write({ executors: userIds.map(userId => ({ userId })) })
  screen.unmount()
  return body
}

test.each([
  ['goes once the service has it', [5], ''],
  ['stays with what was changed since', [5, 6], 'Fan'],
])('an order whose saving the app did not survive %s', async (_, userIds, title) => {
  const made = await saveAndEnd(userIds)
  jest.mocked(defaultFetch).mockResolvedValue({ list: [made] })
  const { store } = await openForm({ site: SITE })
  expect(titleIn(store)).toBe(title)
})

test('the lists load anew when something is given up that may have arrived', async () => {
  const { store, fail } = await openForm()
  fireEvent.changeText(screen.getByTestId('ticketForm.title'), 'Fan of the transformer')
  jest.mocked(defaultFetch).mockResolvedValue(TICKET)
  await press('ticketForm.save')
  const form = selectTickets(store.getState()).ticketCreate
  const { body } = bodyOf(form, { text: '3', unit: '2' }, TICKET)
  await act(async () => fail(createTicket(body!, true)))

  const reload = jest.fn()
  const stop = onAppEvent('dataChanged', reload)
  fireEvent.press(screen.getByTestId('toolbar.nav'))
  fireEvent.press(screen.getByText('Leave'))
  stop()
  expect(reload).toHaveBeenCalledTimes(1)
})

test('a form that is left while it looks for its order writes nothing into the next one', async () => {
  await saveAndEnd()
  let answer = (_page: object) => {}
  jest.mocked(defaultFetch).mockReturnValue(new Promise(resolve => (answer = resolve)))
  const { store } = await openForm({ site: SITE })
  screen.unmount()
  await act(async () => answer({ list: [] }))
  expect(titleIn(store)).toBe('')
})

test('a form that is left while it loads the sites writes nothing into the next one', async () => {
  const { store, answer, waiting } = renderWithStore(props => (
    <TicketFormScreen {...props} alarm={ALARM} />
  ))
  await waitFor(() => expect(waiting()).toHaveLength(1))
  screen.unmount()
  await act(async () => answer(loadHierarchyListV2(hierarchyBody(0)), [SITE]))
  expect(titleIn(store)).toBe('')
})

type Below = Pick<Awaited<ReturnType<typeof openForm>>, 'store' | 'scene'>

const openAbove = ({ store, scene }: Below, subject: TicketSubject = { alarm: ALARM }) =>
  render(
    <Provider store={store}>
      <SceneContext value={scene}>
        <TicketFormScreen navigation={scene.navigation} route={{ id: 'above' }} {...subject} />
      </SceneContext>
    </Provider>,
  )

test('what others have made of an order does not get into a form that has opened above', async () => {
  const { store, scene } = await openForm()
  act(() => void store.dispatch(changeTicketForm({ startTime: '2026-03-08 08:00' })))
  let answer = (_order: object) => {}
  jest.mocked(defaultFetch).mockReturnValue(new Promise(resolve => (answer = resolve)))
  await press('ticketForm.save')
  const above = openAbove({ store, scene })
  await waitFor(() => expect(titleIn(store)).toBe('Currenttoo high'))
  // It has begun, so that its start can't be changed any more.
  await act(async () => answer({ ...TICKET, ticketState: 20, title: 'Two fans' }))
  expect(titleIn(store)).toBe('Currenttoo high')
  above.unmount()
  expect(titleIn(store)).toBe('Two fans')
})

test('a form above another one for the same order takes its draft by saving it, and only so', async () => {
  const { store, scene, answer } = await openForm()
  const draft = () => keptDraft('1', 'order 41').read()
  fireEvent.changeText(screen.getByTestId('ticketForm.title'), 'Fan 1')
  const above = openAbove({ store, scene }, { ticket: TICKET })
  fireEvent.changeText(await above.findByTestId('ticketForm.title'), 'Pump')
  expect(titleIn(store)).toBe('Pump')
  fireEvent.press(above.getByTestId('toolbar.nav'))
  act(() => openAlerts.get()[0]!.buttons[1]!.onPress!())
  above.unmount()
  expect(titleIn(store)).toBe('Fan 1')
  expect(await draft()).toMatchObject({ mine: { title: 'Fan 1' } })

  const again = openAbove({ store, scene }, { ticket: TICKET })
  await again.findByTestId('ticketForm.save')
  jest.mocked(defaultFetch).mockResolvedValue(TICKET)
  await press('ticketForm.save')
  const form = selectTickets(store.getState()).ticketCreate
  const { body } = bodyOf(form, { text: '3', unit: '2' }, TICKET)
  await act(async () => answer(createTicket(body!, true), true))
  again.unmount()
  expect(await draft()).toBeUndefined()
})

test('a work order counts as deleted when the service has deleted it', async () => {
  privilege.setPrivilegeCodes({ customer_display: [privilege.CodeMap.OMTicketFull] })
  const { answer, fail, scene, onDeleted } = await openForm()
  const remove = async () => {
    await press('ticketForm.delete')
    fireEvent.press(screen.getByText('Confirm'))
  }
  await remove()
  await act(async () => fail(deleteTicket('41'), { Error: '050001251402' }))
  expect(scene.navigation.pop).not.toHaveBeenCalled()
  expect(onDeleted).not.toHaveBeenCalled()

  await remove()
  await act(async () => answer(deleteTicket('41'), true))
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
  expect(onDeleted).toHaveBeenCalledTimes(1)
})

test('what was entered outlives the session', async () => {
  const { store } = await openForm()
  fireEvent.changeText(screen.getByTestId('ticketForm.title'), 'Fan of the transformer')
  await act(async () => void store.dispatch({ type: 'LOGOUT_SUCCESS' }))
  expect(screen.getByDisplayValue('Fan of the transformer')).toBeVisible()
})

test('other assets need other people, and what was changed is not left without a question', async () => {
  const { scene } = await openForm()
  const back = () => fireEvent.press(screen.getByTestId('toolbar.nav'))
  await press('ticketForm.assets')
  const { onSubmit } = scene.navigation.push.mock.calls[0][1].passProps
  act(() => void onSubmit([{ id: 32, name: 'Fan 2', templateId: 5 }]))
  expect(screen.getByText('Fan 2')).toBeVisible()
  expect(screen.queryByText('Li')).toBeNull()

  back()
  expect(scene.navigation.pop).not.toHaveBeenCalled()
  fireEvent.press(screen.getByText('Leave'))
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
})
