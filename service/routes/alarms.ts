/*
 * Serves the alarms of a customer: how many are open, a filtered page of them, the details of one,
 * the table of codes, and the resolving of an alarm. Requests for current alarms go through
 * seenBy, which checks the rights and narrows the list to the nodes that the user holds; find
 * picks a single alarm out of that list. Resolving writes on the alarm object itself, and the
 * count, list and details read their state from there.
 */
import { bodyOf, ID, NUMBER, numberList, TEXT } from '../bodies'
import { CODES, FAMILY } from '../estate/alarms/alarmKinds'
import { currentAlarms, nowInSeconds, type Alarm } from '../estate/alarms/alarms'
import { customerOfOlderAlarm, olderAlarm } from '../estate/assets/olderAlarms'
import { nodesHeldBy } from '../estate/hierarchy'
import type { User } from '../estate/users'
import { need, ownCustomer, type Feature } from '../feature'
import { answer, result } from '../replies'
import { alarmRecord, resetRecord } from './alarms/alarmRecord'

const PATH = '/bff/zt/rest'
const RIGHTS = ['3135', '3133']
const NO_RIGHT = '040001307022'
const DELETED = '050001213109'
/**
 * Spread into need as its last two arguments, the code and its text.
 */
const OVER = ['20601', '报警已解除'] as const

type Family = (typeof FAMILY)[keyof typeof FAMILY]
type Query = {
  readonly customerId: number | string
  readonly businessType: Family
  readonly businessStatus: 1 | 2
  readonly pageIndex: number
  readonly pageSize: number
  readonly startTime?: number
  readonly endTime?: number
  readonly level?: readonly number[]
  readonly type?: readonly number[]
}

const isOpen = ({ reset }: Alarm) => !reset
/**
 * An alarm whose kind has a point belongs to operation, one without a point to the other family.
 * Comparing two booleans covers both cases in one line.
 */
const isOf = (family: Family) => (alarm: Alarm) =>
  (family === FAMILY.operation) === Boolean(alarm.kind.point)

/**
 * Both time bounds are inclusive, and a missing one leaves that side open. An empty level or type
 * list filters nothing, just like a missing one.
 */
const passes = ({ time, kind }: Alarm, { startTime, endTime, level, type }: Query) =>
  time >= (startTime ?? 0) &&
  time <= (endTime ?? Infinity) &&
  (!level?.length || level.includes(kind.level)) &&
  (!type?.length || type.includes(kind.type))

/** Alarms of devices and of the communication with them. */
export const alarmRoutes: Feature = (cloud, estate) => {
  // One of the two rights is enough. The check comes before the customer is looked at.
  function seenBy(user: User, customerId: number | string): Alarm[] {
    need(
      RIGHTS.some(right => user.privileges.includes(right)),
      NO_RIGHT,
    )
    const ownId = ownCustomer(user, customerId)
    const held = nodesHeldBy(user, estate.hierarchy(ownId))
    return currentAlarms(estate, ownId).filter(({ device }) => held.has(device.id))
  }
  // The first four characters of an alarm id are its customer, so an id that begins with 2001 is
  // sought among the alarms of 2001. An alarm on a node that the user does not hold gets the same
  // reply as an unknown id.
  function find(user: User, alarmId: string): Alarm {
    const alarm = seenBy(user, alarmId.slice(0, 4)).find(({ id }) => id === alarmId)
    need(alarm, DELETED)
    return alarm
  }

  cloud.post<{ Body: { customerId: number | string; alarmType: '1' | '2' } }>(
    `${PATH}/alarmCount`,
    { schema: bodyOf({ customerId: ID, alarmType: { enum: ['1', '2'] } }) },
    ({ body, user }) => {
      // The type comes as a string here but as a number in the list, hence the conversion.
      const isAsked = isOf(Number(body.alarmType) as Family)
      return answer(seenBy(user, body.customerId).filter(isOpen).filter(isAsked).length)
    },
  )

  cloud.post<{ Body: Query }>(
    `${PATH}/getAlarmList`,
    {
      schema: bodyOf(
        {
          customerId: ID,
          pageIndex: NUMBER,
          pageSize: NUMBER,
          businessType: { enum: [1, 2] },
          businessStatus: { enum: [1, 2] },
        },
        {
          startTime: { type: 'number' },
          endTime: { type: 'number' },
          level: numberList,
          type: numberList,
        },
      ),
    },
    ({ body, user }) => {
      const { businessType, businessStatus, pageIndex, pageSize } = body
      const alarms = seenBy(user, body.customerId)
        .filter(isOf(businessType))
        .filter(alarm => isOpen(alarm) === (businessStatus === 1) && passes(alarm, body))
      // Pages count from 1: page 2 of size 20 takes the indexes 20 to 39. The total is the length
      // before this cut.
      const page = alarms.slice((pageIndex - 1) * pageSize, pageIndex * pageSize)
      return answer({
        pageIndex,
        total: alarms.length,
        list: page.map(alarm => alarmRecord(estate, alarm)),
      })
    },
  )

  const codes = Object.entries(CODES).map(([code, type]) => ({ code: Number(code), type }))
  cloud.get(`${PATH}/getAlarmCodes`, () => answer(codes))
  cloud.post('/qoxapi/api/alarm/codes', () =>
    result(codes.map(({ code, type }) => ({ Code: String(code), Type: type }))),
  )

  cloud.post<{ Body: { id: string } }>(
    `${PATH}/getAlarmInfo`,
    { schema: bodyOf({ id: TEXT }) },
    ({ body, user }) => {
      // Older alarms are tried first, once the user has passed the check for their customer. If
      // none is found, the id is sought among the current ones.
      const olderId = customerOfOlderAlarm(body.id)
      const older = olderId && olderAlarm(estate, ownCustomer(user, olderId), body.id)
      if (older) return result(older)
      const alarm = find(user, body.id)
      return answer({ ...alarmRecord(estate, alarm), ...resetRecord(alarm) })
    },
  )

  cloud.post<{ Body: { alarmId: string } }>(
    `${PATH}/resolveAlarm`,
    { schema: bodyOf({ alarmId: TEXT, uniqueid: TEXT, reset_time: NUMBER }) },
    ({ body, user }) => {
      const alarm = find(user, body.alarmId)
      // Must stand before the write, or a second call would replace the time and user of the first
      // reset.
      need(isOpen(alarm), ...OVER)
      alarm.reset = { time: nowInSeconds(), userName: user.realName }
      return answer(true)
    },
  )
}
