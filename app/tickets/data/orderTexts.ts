/*
 * Words the fields of a work order in Chinese. Dates all pass through dayOf, and missing fields
 * turn into empty text instead of failing.
 */
import dayjs from 'dayjs'
import type { ServerTicket } from '@/app/offline/records/ticketRecords'

export const TYPES: Readonly<Record<number, string>> = {
  1: '计划工单',
  2: '报警工单',
  3: '随工工单',
  4: '现场工单',
  5: '方案工单',
  6: '巡检工单',
  7: '抢修工单',
}

/** An unknown type says its number. */
export const typeText = (type?: number): string => TYPES[type ?? 0] ?? String(type ?? '')

/**
 * dayjs reads undefined as the present moment, so a missing time is passed as null, which is
 * invalid and yields empty text.
 */
export const dayOf = (time?: string | null, format = 'MM-DD'): string => {
  const moment = dayjs(time ?? null)
  return moment.isValid() ? moment.format(format) : ''
}

/**
 * A start on 1 May without an end reads 05-01至.
 */
export const daysText = ({ StartTime, EndTime }: ServerTicket): string =>
  StartTime || EndTime ? `${dayOf(StartTime)}至${dayOf(EndTime)}` : ''

export const rejectionTime = (time?: string): string => dayOf(time, 'YYYY年MM月DD日 HH:mm')

const TEAM_LEADER = '巡检班长'

/** A team is named by its leader. */
export const teamsText = ({ Executors }: ServerTicket): string =>
  (Executors ?? [])
    .flatMap(({ UserName, UserRoleName }) =>
      UserName ? `${UserName}${UserRoleName === TEAM_LEADER ? '班组' : ''}` : [],
    )
    .join('、')

export const creationText = ({ CreateUserName, CreateTime, TicketNum }: ServerTicket): string =>
  `${CreateUserName ?? ''}创建于${dayOf(CreateTime, 'YYYY-MM-DD')} (ID：${TicketNum ?? ''})`
