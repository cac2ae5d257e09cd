/*
 * Runs the bill routes against a real server on a free port, following one operation bill through
 * its states and checking a refused reader.
 */
import { startServer, type Server } from '../server'
import { askAs } from '../testClient'

let server: Server
beforeAll(async () => {
  server = await startServer({ port: 0, isTest: true })
})
afterAll(() => server.close())

const PATH = '/ticketapi/v1'

test('a job goes from the order to its result, and nobody can undo a step', async () => {
  const ask = await askAs(server.address)
  const view = (kind: string) => ask(`${PATH}/${kind}/view/2001003`)
  const save = (bill: object) => ask(`${PATH}/operationticket/save`, bill)

  const bill = await view('operationticket')
  const begun = await save({ ...bill, actionType: 1 })
  expect(begun.operationBeginTime).toBeTruthy()
  const steps = bill.operationStepList.map((step: object) => ({ ...step, isDone: true }))
  // Beginning alone is not enough: the stored steps are still undone, so finishing is refused.
  expect(await ask(`${PATH}/operationticket/finish`, begun)).toBe('050002000001')
  await save({ ...begun, operationStepList: steps })
  // begun still carries the undone steps, so saving it would take back finished ones.
  expect(await save(begun)).toBe('050002000001')

  // The same old body now passes, because finishing looks at the stored steps.
  expect(await ask(`${PATH}/operationticket/finish`, begun)).toMatchObject({
    processComplete: true,
  })
  expect(await view('commandticket')).toMatchObject({ powerOperationResult: 1, status: 1 })
})

test('bills are for those who may read them', async () => {
  const ask = await askAs(server.address, 'zhao.lei')
  expect(await ask(`${PATH}/commandticket/view/2001001`)).toBe('050002000001')
})
