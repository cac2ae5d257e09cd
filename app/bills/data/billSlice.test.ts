import { legacy_createStore as createStore } from 'redux'
import type { AppAction, ApiCallAction } from '@/app/core/common/actions'
import { combineSlices } from '@/app/core/common/slices'
import { latePlace } from '@/app/core/common/lateSlices'
import { selectBills } from './billSlice'
import { billIn } from './heldBills'
import { loadOperateBillById, saveOperateBill } from './operationRequests'
import {
  createJobBill,
  finishJobBillTask,
  getJobBillById,
  signJobBill,
  updateJobBillOrder,
} from './workRequests'

let store: ReturnType<typeof begin>
const begin = () => createStore(combineSlices({ monition: latePlace('monition') }).reducer)
beforeEach(() => {
  store = begin()
})

let requestId = 0
/** Asks, and gives the function that answers. */
function ask(call: ApiCallAction) {
  const stamped = { ...call, requestId: (requestId += 1) }
  const [asked, answered] = call.types
  store.dispatch({ ...stamped, type: asked } as AppAction)
  return (response: unknown) =>
    void store.dispatch({ ...stamped, type: answered, response } as AppAction)
}
const operation = (id: number) => billIn(selectBills(store.getState()).operate, id)
const work = (id: number) => billIn(selectBills(store.getState()).job, id)

test('two open bills stay apart, and a late load undoes no tick', () => {
  ask(loadOperateBillById(5))({ id: 5, comment: 'five' })
  const answerLate = ask(loadOperateBillById(6))
  ask(saveOperateBill({ id: 6 }))({ id: 6, comment: 'ticked' })
  answerLate({ id: 6, comment: 'old' })

  expect(operation(5)?.comment).toBe('five')
  expect(operation(6)?.comment).toBe('ticked')
})

test('a save without a bill in its answer is none', () => {
  expect(() => ask(saveOperateBill({ id: 6 }))(null)).toThrow()
})

test('a work bill takes over what the service has only confirmed', () => {
  ask(createJobBill({}))({ id: 7, planStartTime: '2026-03-05 08:30:00' })
  const step = { orderNumber: 1, action: '断开', content: '断路器' }
  const safetyMeasureItems = ['A', 'A', 'B', 'A'].map(stepGroup => ({ ...step, stepGroup }))
  ask(getJobBillById(7))({ id: 7, safetyMeasure: { safetyMeasureItems } })

  ask(signJobBill({ id: 7, signType: 'safetyPermitUserSign', signKey: 'k1' }))(true)
  expect(work(7)?.safetyMeasure).toMatchObject({ safetyPermitUserSign: 'k1' })
  expect(work(7)?.safetyMeasure?.safetyAcceptTime).toBeUndefined()
  ask(signJobBill({ id: 7, signType: 'safetyDutyUserSign', signKey: 'k2' }))(true)
  expect(work(7)?.safetyMeasure?.safetyAcceptTime).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d$/)

  ask(finishJobBillTask(7, 0, safetyMeasureItems.slice(0, 1)))(true)
  const states = work(7)?.safetyMeasure?.safetyMeasureItems?.map(item => item.operateStatus)
  expect(states).toEqual([2, 2, undefined, undefined])

  ask(updateJobBillOrder({ id: 7, executionResult: 2 }))(null)
  expect(work(7)).toEqual({ id: 7, executionResult: 2 })
  ask(updateJobBillOrder({ id: 7, executionResult: 2 }))(true)
  expect(work(7)?.processComplete).toBe(true)
})
