import { existsSync, statSync, truncateSync, writeFileSync } from 'node:fs'
import { getBaseUri, setImageHost } from '@/app/core/common/hosts'
import { openAlerts } from '@/app/ui/dialogs/modalAlert'
import * as sqlite from '@/platform/sqlite'
import { testDisk } from '@/platform/testDisk'
import { closeDatabase, executeSql, prepareDatabase } from './offlineDatabase'
import { createTables } from './offlineTables'
import {
  claimOfflineWork,
  clearOfflineWork,
  countUnsentWork,
  countWorkLostTo,
  storeEpoch,
} from './offlineWork'
import { TICKET_LOG_ADD, TICKET_LOG_UPDATE } from './queuedOperation'
import { ticketCache } from './ticketCache'
import { ticketCacheAsync } from './ticketCacheAsync'

const queueChange = () =>
  executeSql('insert into ticket_operation (ticket_id, log_id) values (?, ?)', ['7', 'a'])

test('a file of the first versions keeps its unsent work, and takes logs as well', async () => {
  await executeSql('drop table userinfo')
  await executeSql('create table userinfo (id integer PRIMARY KEY, name varchar, userinfo text)')
  await executeSql("insert into userinfo values (1, '1', '2')")
  await executeSql('drop table ticket_operation')
  await executeSql(`create table ticket_operation (id integer PRIMARY KEY AUTOINCREMENT,
    ticket_id text, operation_time nvarchar, operation_type integer, new_status integer,
    new_content text)`)
  await executeSql("insert into ticket_operation values (1, '5', '2019-11-01 08:00:00', 1, 4, '')")
  await createTables({ run: executeSql })
  await createTables({ run: executeSql })
  await claimOfflineWork({ userId: 1, customerId: 2 })
  const log = { Id: 1700000000000, TicketId: 5, localCreate: true }
  await ticketCache.cacheTicketLogOperate(TICKET_LOG_ADD, log)
  await ticketCache.cacheTicketLogOperate(TICKET_LOG_UPDATE, { ...log, Content: 'Dry' })
  expect(await ticketCache.getUnSyncTickets()).toMatchObject([
    { ticket_id: '5', operation_type: 1, new_status: 4, log_id: null },
    { ticket_id: '5', operation_type: 4, new_content: expect.stringContaining('Dry') },
  ])
})

test('unsent work stays with its user and customer, and goes when one of them differs', async () => {
  await clearOfflineWork()
  await claimOfflineWork({ userId: 1, customerId: 10 })
  await queueChange()

  await claimOfflineWork({ userId: '1', customerId: 10 })
  expect(await countUnsentWork()).toBe(1)
  expect(await countWorkLostTo({ userId: 1, customerId: 10 })).toBe(0)
  expect(await countWorkLostTo({ userId: 1, customerId: 11 })).toBe(1)

  await claimOfflineWork({ userId: 1, customerId: 11 })
  expect(await countUnsentWork()).toBe(0)
  await queueChange()
  await claimOfflineWork({ userId: 2, customerId: 11 })
  expect(await countUnsentWork()).toBe(0)
})

test('unsent work stays with its server; what names none is that of the first start', async () => {
  const owner = { userId: 1, customerId: 10 }
  const before = getBaseUri()
  await clearOfflineWork()
  await executeSql("insert into userinfo (name, userinfo) values ('1', '10')")
  await queueChange()
  expect(await countWorkLostTo(owner)).toBe(0)

  setImageHost('https://other.example')
  expect(await countWorkLostTo(owner)).toBe(1)
  await claimOfflineWork(owner)
  await queueChange()
  expect(await countUnsentWork()).toBe(1)
  expect(await countWorkLostTo(owner)).toBe(0)
  setImageHost(before)
  expect(await countWorkLostTo(owner)).toBe(1)
})

test('a file that could not be opened at the start holds work as soon as it can', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await closeDatabase()
  jest.spyOn(sqlite, 'openDatabase').mockRejectedValueOnce(new Error('locked'))
  await expect(prepareDatabase()).rejects.toThrow('locked')
  await claimOfflineWork({ userId: 2, customerId: 11 })
  expect(await ticketCache.cacheTicketModify(7, 1, 4)).toBe(true)
  warn.mockRestore()
})

test('what began before a logout or a change of customer is not kept for the next one', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await clearOfflineWork()
  await claimOfflineWork({ userId: 1, customerId: 10 })
  const began = storeEpoch()
  const ticket = [{ id: '7', ticketState: 10 }]
  const download = () => ticketCacheAsync.cacheDownloadTickets('2027-01-01', ticket, began)

  void claimOfflineWork({ userId: 1, customerId: 11 })
  expect(await ticketCache.cacheTicketModify(7, 1, 4)).toBe(false)
  await expect(download()).rejects.toThrow('changed hands')
  void clearOfflineWork()
  expect(await ticketCache.cacheTicketModify(7, 1, 4)).toBe(false)
  expect(await ticketCache.cacheTicketModify(7, 1, 4)).toBe(false)
  await claimOfflineWork({ userId: 2, customerId: 11 })
  expect(await countUnsentWork()).toBe(0)
  expect(await ticketCacheAsync.getCacheDays()).toEqual([])
  expect(await ticketCache.cacheTicketModify(7, 1, 4)).toBe(true)
  warn.mockRestore()
})

test.each([
  ['can be read no more', (path: string) => writeFileSync(path, 'x'.repeat(8192))],
  ['has lost a part', (path: string) => truncateSync(path, statSync(path).size - 8192)],
])('a file that %s is set aside, and the work goes on', async (_, damage) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  await closeDatabase()
  testDisk.insert()
  const owner = { userId: 1, customerId: 10 }
  await claimOfflineWork(owner)
  await ticketCache.cacheTicketModify(7, 7, 'x'.repeat(50_000))
  await closeDatabase()
  damage(testDisk.pathOf('ds_vorn_01.db'))

  await ticketCache.getUnSyncTickets().catch(() => {})
  await claimOfflineWork(owner)
  expect(await ticketCache.cacheTicketModify(8, 1, 4)).toBe(true)
  expect(await ticketCache.getUnSyncTickets()).toMatchObject([{ ticket_id: '8' }])
  expect(existsSync(testDisk.pathOf('damaged-ds_vorn_01.db'))).toBe(true)
  expect(openAlerts.get()).toHaveLength(1)
  await closeDatabase()
  testDisk.wipe()
  warn.mockRestore()
})

test('a failing statement is reported to its caller and does not stop those behind it', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  const failing = executeSql('select * from nowhere')
  const next = executeSql('select 1 as one')
  await expect(failing).rejects.toThrow('nowhere')
  expect(await next).toEqual([{ one: 1 }])
  warn.mockRestore()
})
