import type { Dispatch } from '@/app/core/common/store'
import { getPhoneAuthCode, loadSubStation, setSubstation } from './appActions'
import { secureStore } from './secureStore'

test('a number that someone typed stays one piece of the path', () => {
  expect(getPhoneAuthCode('138/../x?').url).toBe(
    '/qoxapi/api/user/generatephoneauthcode/138%2F..%2Fx%3F',
  )
})

test('the substation comes back as it was chosen', async () => {
  const dispatch = jest.fn() as unknown as jest.MockedFunction<Dispatch>
  const getState = () => ({})
  await loadSubStation()(dispatch, getState)
  expect(dispatch).toHaveBeenLastCalledWith({ type: 'LOAD_SUBSTATION', data: null })

  const data = { id: 5, name: 'North' }
  setSubstation(data)(dispatch, getState)
  await loadSubStation()(dispatch, getState)
  expect(dispatch).toHaveBeenLastCalledWith({ type: 'LOAD_SUBSTATION', data })

  await secureStore.setItem('substation', '{broken')
  dispatch.mockClear()
  await loadSubStation()(dispatch, getState)
  expect(dispatch).not.toHaveBeenCalled()
})
