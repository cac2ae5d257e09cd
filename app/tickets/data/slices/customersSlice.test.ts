/*
 * Takes the customer list through an answer, a repeated request that fails, and an empty answer,
 * checking the whole state after each.
 */
import { getCustomer } from '@/app/tickets/data/actions/filterActions'
import { customersSlice } from './customersSlice'
import { testRun } from '@/app/core/testing/testRun'

test('the customers are one group, asked for anew each time', () => {
  const run = testRun(customersSlice)
  const customers = [{ CustomerId: 12, CustomerName: 'Mill' }]
  run.ask(getCustomer()).answer(customers)
  const group = { sectionData: ['选择客户'], isFetching: false }
  expect(run.state()).toEqual({ ...group, data: [customers] })

  // Asking again drops the old customers at once, and the failure does not bring them back.
  const again = run.ask(getCustomer())
  expect(run.state()).toMatchObject({ data: null, isFetching: true })
  expect(again.fail('offline')).toBe('offline')
  expect(run.state()).toMatchObject({ data: null, isFetching: false })
  expect(run.ask(getCustomer()).answer(null)).toEqual({ ...group, data: [] })
})
