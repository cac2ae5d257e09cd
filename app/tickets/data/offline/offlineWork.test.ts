import { executeSql } from './offlineDatabase'
import { createOfflineTables } from './offlineTables'
import {
  adoptOfflineWork,
  claimOfflineWork,
  clearOfflineWork,
  countUnsentWork,
  countWorkLostTo,
} from './offlineWork'

const queueChange = () =>
  executeSql('insert into ticket_operation (ticket_id, log_id) values (?, ?)', ['7', 'a'])

test('a queue of the first versions gets its log ids, once, and keeps its rows', async () => {
  await executeSql('create table ticket_operation (id integer primary key, ticket_id text)')
  await executeSql("insert into ticket_operation (ticket_id) values ('5')")
  await createOfflineTables()
  await createOfflineTables()
  await queueChange()
  const rows = await executeSql('select ticket_id, log_id from ticket_operation order by id')
  expect(rows).toEqual([
    { ticket_id: '5', log_id: null },
    { ticket_id: '7', log_id: 'a' },
  ])
})

test('unsent work stays with its user and customer, and goes when one of them differs', async () => {
  await createOfflineTables()
  await clearOfflineWork()
  await claimOfflineWork({ userId: 1, customerId: 10 })
  await queueChange()

  await claimOfflineWork({ userId: '1', customerId: 10 })
  expect(await countUnsentWork()).toBe(1)
  expect(await countWorkLostTo({ userId: 1, customerId: 10 })).toBe(0)
  expect(await countWorkLostTo({ userId: 1, customerId: 11 })).toBe(1)
  await adoptOfflineWork({ userId: 2, customerId: 11 })
  expect(await countWorkLostTo({ userId: 1, customerId: 10 })).toBe(0)
  expect(await countUnsentWork()).toBe(1)

  await claimOfflineWork({ userId: 1, customerId: 11 })
  expect(await countUnsentWork()).toBe(0)
  await queueChange()
  await claimOfflineWork({ userId: 2, customerId: 11 })
  expect(await countUnsentWork()).toBe(0)
})

test('a failing statement is reported to its caller and does not stop those behind it', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  const failing = executeSql('select * from nowhere')
  const next = executeSql('select 1 as one')
  await expect(failing).rejects.toThrow('nowhere')
  expect(await next).toEqual([{ one: 1 }])
  warn.mockRestore()
})
