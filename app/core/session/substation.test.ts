import { secureStore } from './secureStore'
import { loadSubStation, setSubstation } from './substation'

const NORTH = { id: 5, name: 'North' }
const worker = (Id: number, CustomerId: number) => () => ({ user: { user: { Id, CustomerId } } })

test('the substation comes back to the user and the customer that it was chosen for', async () => {
  const dispatch = jest.fn()
  const loaded = async (getState: () => unknown) => {
    await loadSubStation()(dispatch, getState)
    return dispatch.mock.lastCall[0].data
  }
  expect(await loaded(worker(1, 2001))).toBeNull()

  setSubstation(NORTH)(dispatch, worker(1, 2001))
  expect(await loaded(worker(1, 2001))).toEqual(NORTH)
  expect(await loaded(worker(1, 2002))).toBeNull()
  expect(await loaded(worker(2, 2001))).toBeNull()

  await secureStore.setItem('substation', '{broken')
  expect(await loaded(worker(1, 2001))).toBeNull()
})
