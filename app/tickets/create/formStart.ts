import dayjs from 'dayjs'
import { TimeFormatYMD, TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type {
  AlarmOfTicket,
  AssetEntry,
  EditedTicket,
  FilledFields,
  TicketForm,
} from '@/app/tickets/data/formRecords'
import { TICKET_TYPE } from '@/app/offline/records/ticketRecords'
import { placeAssets } from './sites'
import type { TicketSubject } from './ticketSubject'

const LEVELS: Readonly<Record<number, string>> = { 1: '低级', 2: '中级' }

const describeAlarm = (alarm: AlarmOfTicket): string =>
  [
    ['时间', alarm.alarmTime ? dayjs.unix(alarm.alarmTime).format('YYYY年M月D日 HH:mm:ss') : '-'],
    ['级别', LEVELS[alarm.level] ?? '高级'],
    ['类别', alarm.typeName],
    ['点位', alarm.name],
    ['实际值', alarm.actualValue],
    ['设定值', alarm.thresholdValue],
    ['位置', alarm.locationName || '-'],
  ]
    .map(([label, value]) => `${label}:${value ?? ''}`)
    .join('\n')

const assetOfAlarm = (alarm: AlarmOfTicket): AssetEntry => ({
  assetName: alarm.hierarchyName,
  assetId: alarm.hierarchyId,
  assetType: alarm.hierarchyType,
  locationType: alarm.locationType,
  locationId: alarm.locationId,
  locationName: alarm.locationName,
})

/** What the form holds of a work order that is edited. */
export const startOfEdit = (
  ticket: EditedTicket,
  nodes: readonly HierarchyNode[],
): FilledFields => ({
  ticketType: ticket.ticketType ?? 0,
  title: ticket.title ?? '',
  content: ticket.content ?? '',
  startTime: dayjs(ticket.startTime).format(TimeFormatYMDHM),
  assets: placeAssets(recordsIn(ticket, 'assets'), nodes),
  executors: recordsIn(ticket, 'executors').map(({ userId, userName }) => ({
    Id: userId,
    userId,
    userName,
    RealName: userName,
  })),
  attachments: recordsIn(ticket.extensionProperties, 'attachments'),
})

/** What the form holds when it opens. */
export function startOfForm(
  subject: TicketSubject,
  customerId: Id,
  nodes: readonly HierarchyNode[],
): Partial<TicketForm> {
  if ('ticket' in subject) return startOfEdit(subject.ticket, nodes)
  if ('plan' in subject) {
    const { plan, startTime } = subject
    const assets = recordsIn(plan, 'AssetMaintains').map(({ HierarchyId, HierarchyName }) => ({
      assetId: HierarchyId,
      assetName: HierarchyName,
    }))
    return {
      customerId,
      ticketType: TICKET_TYPE.planned,
      content: plan.Content ?? '',
      startTime: dayjs(startTime).format(TimeFormatYMD),
      assets: placeAssets(assets, nodes),
    }
  }
  const startTime = dayjs().format(TimeFormatYMDHM)
  if ('site' in subject) {
    return { customerId, startTime, ticketType: TICKET_TYPE.onSite, attachments: [] }
  }
  const { alarm } = subject
  return {
    customerId: alarm.customerId ?? customerId,
    startTime,
    ticketType: TICKET_TYPE.alarm,
    title: [alarm.name, alarm.typeName].join(''),
    content: describeAlarm(alarm),
    assets: placeAssets([assetOfAlarm(alarm)], nodes),
    ownerId: alarm.businessKey ?? '',
  }
}
