/*
 * Builds two long orders in memory, an inspection and a repair, from shared fields and counted
 * lists. The inspection is used as it is, while keepRepair writes the repair to the offline cache
 * for a view that looks it up by id.
 */
import { claimOfflineWork } from '@/app/offline/offlineWork'
import { ticketCache } from '@/app/offline/ticketCache'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'

const DAY = '2026-03-01'
/**
 * 30 main items with 10 checks each make the 300 readings. With more than 60 logs the minutes
 * start over, so logs 15 and 75 both show 10:15.
 */
const [MAIN_ITEMS, CHECKS, LOGS] = [30, 10, 200]
/**
 * Equal numbers for different fields: the first is a ValueType, the second a Status.
 */
const [READING, EXECUTING] = [2, 2]

const list = <T>(length: number, make: (index: number) => T) =>
  Array.from({ length }, (_, index) => make(index))

const FIELDS = {
  Status: EXECUTING,
  StartTime: `${DAY} 08:00:00`,
  EndTime: `${DAY} 18:00:00`,
  BuildingNames: ['二号厂房'],
  ExecutorNames: ['张伟'],
  Assets: [{ HierarchyId: 7, HierarchyName: '低压配电室', HierarchyType: 3 }],
}

/** A round through a large power room: 300 readings. */
export const longInspection: ServerTicket = {
  ...FIELDS,
  Id: 1,
  Title: '低压配电室日巡检',
  TicketType: 6,
  InspectionContent: [
    {
      MainItems: list(MAIN_ITEMS, item => ({
        Id: item,
        Name: `AA${item + 1} 馈线柜`,
        ValueType: READING,
        SubItems: list(CHECKS, check => ({
          Name: `${check + 1} 号回路电流`,
          Unit: 'A',
          MinValue: 0,
          MaxValue: 1250,
          Result: '640',
        })),
      })),
    },
  ],
}

/** Work that has gone on for weeks: 200 logs. */
export const longRepair: ServerTicket = {
  ...FIELDS,
  Id: 2,
  Title: '电缆沟改造',
  TicketType: 4,
  Content: '逐段更换老化电缆，每段完成后试验并送电。',
  Logs: list(LOGS, log => ({
    Id: log,
    TicketId: 2,
    Content: `第 ${log + 1} 段电缆已更换，绝缘电阻合格，已送电。`,
    Pictures: [],
    CreateUserName: '张伟',
    UpdateTime: `${DAY} 10:${String(log % 60).padStart(2, '0')}:00`,
  })),
}

/** There is no service here: the app reads the order as it does without a connection. */
export async function keepRepair(): Promise<void> {
  // The offline work is claimed for a user and a customer before the ticket is written.
  await claimOfflineWork({ userId: 1, customerId: 2 })
  await ticketCache.cacheDownloadTickets(DAY, [longRepair])
}
