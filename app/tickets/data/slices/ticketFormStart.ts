/*
 * Works out the fields a work order form starts with from the action that opens it. `startOfForm`
 * picks a branch by the action's type; a new work order is filled from the customer, the alarm or
 * the plan, and an edited one from its record. An older record is first put into the newer shape,
 * so that `formOf` has just one shape to read. The result is partial: a field that a branch
 * doesn't name is not reset here. Nothing is stored between calls, and the clock is the one
 * outside input.
 */
import dayjs from 'dayjs'
import { TimeFormatYMD, TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import type { FormStart } from '@/app/tickets/data/actions/formActions'
import type { AlarmOfTicket, AssetEntry, EditedTicket } from '@/app/tickets/data/formRecords'
import { TICKET_TYPE, type ServerTicket } from '@/app/tickets/data/ticketRecords'
import { EMPTY_FORM, withAssets, withExecutors, type TicketForm } from './ticketForm'

/**
 * A level without an entry reads as the highest: 2 gives 中级, while 3 or an unknown number gives
 * 高级.
 */
const LEVELS: Readonly<Record<number, string>> = { 1: '低级', 2: '中级' }

/**
 * Gives one "label:value" line for each entry. `??` blanks just null and undefined, so a measured
 * 0 still shows as "实际值:0"; the place uses `||`, so an empty name becomes "-" too.
 */
const describeAlarm = (alarm: AlarmOfTicket): string =>
  [
    ['时间', dayjs.unix(alarm.alarmTime).format('YYYY年M月D日 HH:mm:ss')],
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

/**
 * The older service's record of a work order in the words of the newer one. Its assets come
 * without their places, and their kinds are numbered in another way.
 */
const editedTicketOf = (ticket: ServerTicket): EditedTicket => ({
  id: ticket.Id,
  ticketType: ticket.TicketType,
  title: ticket.Title,
  content: ticket.Content,
  startTime: ticket.StartTime,
  endTime: ticket.EndTime,
  sysClass: ticket.SysClass,
  documents: ticket.Documents,
  assets: ticket.Assets?.map(({ HierarchyId, HierarchyName }) => ({
    assetId: HierarchyId,
    assetName: HierarchyName,
  })),
  executors: ticket.Executors?.map(({ UserId, UserName }) => ({
    userId: UserId,
    userName: UserName,
  })),
})

/**
 * The two shapes are told apart by the lower-case `id` alone, as the older record spells it `Id`.
 */
const isOlder = (ticket: EditedTicket | ServerTicket): ticket is ServerTicket =>
  ticket.id === undefined

/**
 * Missing texts and lists become empty, not undefined, so they replace what the form held before.
 * An undefined time is read by dayjs as the present moment.
 */
function formOf(ticket: EditedTicket): Partial<TicketForm> {
  // Each person carries the id and the name under two keys.
  const executors = (ticket.executors ?? []).map(({ userId, userName }) => ({
    Id: userId,
    userId,
    userName,
    RealName: userName,
  }))
  return {
    TicketType: ticket.ticketType ?? EMPTY_FORM.TicketType,
    Title: ticket.title ?? '',
    Content: ticket.content ?? '',
    StartTime: dayjs(ticket.startTime).format(TimeFormatYMDHM),
    EndTime: dayjs(ticket.endTime).format(TimeFormatYMDHM),
    SysClass: ticket.sysClass ?? EMPTY_FORM.SysClass,
    Documents: ticket.documents ?? [],
    attachments: ticket.extensionProperties?.attachments ?? [],
    ...withAssets(ticket.assets ?? []),
    ...withExecutors(executors),
  }
}

/** What the form holds when it opens; the rest of it stays as it is. */
export function startOfForm({ type, value }: FormStart): Partial<TicketForm> | undefined {
  const now = dayjs().format(TimeFormatYMDHM)
  switch (type) {
    case 'createNormalTicket':
      return {
        CustomerId: value.customer.Id,
        TicketType: TICKET_TYPE.onSite,
        StartTime: now,
        Content: '',
        alarm: null,
        attachments: [],
        ...withExecutors([]),
      }
    // `join` skips a null or undefined name, so the title never contains those words.
    case 'createAlarmTicket':
      return {
        CustomerId: value.customer.Id,
        TicketType: TICKET_TYPE.alarm,
        Title: [value.alarm.name, value.alarm.typeName].join(''),
        StartTime: now,
        Content: describeAlarm(value.alarm),
        alarm: value.alarm,
        ...withAssets([assetOfAlarm(value.alarm)]),
        ...withExecutors([]),
      }
    // A planned work order starts and ends on the same day, without a time of day: a start of
    // "2024-03-05 08:30" fills both fields with "2024-03-05".
    case 'createPlanTicket': {
      const { customer, plan, startTime } = value
      const day = dayjs(startTime).format(TimeFormatYMD)
      const assets = (plan.AssetMaintains ?? []).map(({ HierarchyId, HierarchyName }) => ({
        Name: HierarchyName,
        Id: HierarchyId,
      }))
      return {
        CustomerId: customer.Id,
        TicketType: TICKET_TYPE.planned,
        StartTime: day,
        EndTime: day,
        Content: plan.Content ?? '',
        plan,
        ...withAssets(assets),
        ...withExecutors([]),
      }
    }
    case 'editNormalTicket': {
      const { customer, ticket } = value
      const form = isOlder(ticket)
        ? // An empty list of attachments would be saved, and delete those that it has.
          { ...formOf(editedTicketOf(ticket)), attachments: undefined }
        : formOf(ticket)
      // The customer is known by `CustomerId` here, whereas the create branches read `Id`.
      return { ...form, CustomerId: customer.CustomerId }
    }
    default:
      return undefined
  }
}
