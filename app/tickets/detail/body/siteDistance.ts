import dayjs from 'dayjs'
import { listIn } from '@/app/core/common/actions'
import type { UserState } from '@/app/core/session/userSlice'
import { TICKET_STATUS, TICKET_TYPE, type ServerTicket } from '@/app/offline/records/ticketRecords'
import { fillZeroAfterPointWithRound } from '@/app/ui/format/unitFormatter'
import type { Position } from '@/platform/position'

const TEAM_LEADER = '巡检班长'
const ON_THE_ROAD: readonly unknown[] = ['驻场工程师', TEAM_LEADER]
const MAY_SEE_DISTANCE = '2207'
const ON_SITE = 3
/** In metres: closer than this, one is there. */
const SHORTEST = 100

type Traveller = Pick<UserState, 'user' | 'customerPrivilegeCodes'>

/** Whole teams come by car. */
export const isDriving = ({ user }: Traveller): boolean => user?.UserTypeName === TEAM_LEADER

/** The user travels to rush repairs, and sees the way to them. */
export const hasScreenLocation = ({ user, customerPrivilegeCodes }: Traveller): boolean =>
  ON_THE_ROAD.includes(user?.UserTypeName) && customerPrivilegeCodes.includes(MAY_SEE_DISTANCE)

/** Where an executor is awaited: of a rush repair that was accepted, until somebody is there. */
export function awaitedAt(order: ServerTicket, traveller: Traveller): Position | undefined {
  const { Status, TicketType, UserTicketStatus, IsDJD } = order
  const isAwaited =
    TicketType === TICKET_TYPE.rushRepair &&
    Status !== TICKET_STATUS.closed &&
    UserTicketStatus !== ON_SITE &&
    !IsDJD
  if (!isAwaited || !hasScreenLocation(traveller)) return undefined
  const site = listIn(order, 'Assets').find(({ Lat, Lng }) => Lat && Lng)
  return site && { latitude: site.Lat!, longitude: site.Lng! }
}

export const distanceText = (metres: number): string =>
  `${fillZeroAfterPointWithRound(Math.max(metres, SHORTEST) / 1000, 1)}km`

/** When one gets there who sets out now. */
export function arrivalText(seconds: number, now: Date): string {
  const arrival = dayjs(now).add(seconds, 'second')
  return arrival.format(arrival.isSame(now, 'day') ? 'HH:mm' : 'MM-DD HH:mm')
}
