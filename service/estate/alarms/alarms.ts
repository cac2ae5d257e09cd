/*
 * Keeps a list of alarms for each customer and lets it grow with time. It begins with the alarms
 * behind existing tickets, some open ones and some that are over. No timer runs: `currentAlarms`
 * adds what has come due since the last reading and closes what has passed. Raising and passing
 * work on the same stored alarms, so later readings show them.
 */
import dayjs from 'dayjs'
import type { Customer } from '../customers'
import type { Estate } from '../estate'
import { kindOf, type HierarchyNode } from '../hierarchy'
import { executorsAt, managerAmong } from '../people'
import { perCustomer } from '../perCustomer'
import { STATE, TYPE } from '../tickets/ticketCodes'
import { ticketsOf } from '../tickets/tickets'
import { COMMUNICATION, OPERATION, type AlarmKind } from './alarmKinds'

type Reset = {
  readonly time: number
  /** Nobody, where the value is back to normal. */
  readonly userName?: string
}

/** Times are whole seconds. */
export type Alarm = {
  readonly id: string
  readonly kind: AlarmKind
  readonly device: HierarchyNode
  readonly time: number
  /** By this its tickets name it. */
  readonly businessKey: string
  /** It passes by itself. */
  readonly passesAt?: number
  /**
   * An alarm without it is still open.
   */
  reset?: Reset
}

const MINUTE = 60
const HOUR = 60 * MINUTE
/** While the service runs, an alarm comes every 90 seconds, and stays for a few minutes. */
const RHYTHM = 90
const OPEN = 22
const DONE = 70

export const nowInSeconds = () => Math.floor(Date.now() / 1000)

/** Every fourth is about the communication. */
const kindAt = (index: number) =>
  index % 4 === 3
    ? COMMUNICATION[Math.floor(index / 4) % COMMUNICATION.length]!
    : OPERATION[(index - Math.floor(index / 4)) % OPERATION.length]!

/**
 * The factor 5 spreads alarms over the devices: index 3 among 4 devices gives 15 % 4, the last
 * one. At least one device of the kind must exist, as a remainder by 0 finds none.
 */
function deviceFor(nodes: readonly HierarchyNode[], { device }: AlarmKind, index: number) {
  const devices = nodes.filter(node => kindOf(node) === device)
  return devices[(index * 5) % devices.length]!
}

function newAlarm(estate: Estate, customerId: number, fields: Omit<Alarm, 'id' | 'businessKey'>) {
  const id = estate.newId(customerId * 10 + 4)
  return { id, businessKey: `AL${id}`, ...fields }
}

/** The alarms that the day's tickets were made for. */
const withTickets = (estate: Estate, { id: customerId }: Customer): Alarm[] =>
  ticketsOf(estate, customerId)
    .filter(({ ticketType }) => ticketType === TYPE.alarm)
    .map(({ assets, ownerId, createTime, ticketState }) => {
      const device = estate
        .hierarchy(customerId)
        .find(({ id }) => String(id) === assets[0]!.assetId)!
      // Operation kinds come first, so a communication kind is taken only for devices that have no
      // other.
      const kind = [...OPERATION, ...COMMUNICATION].find(known => known.device === kindOf(device))!
      const time = dayjs(createTime).unix() - 6 * MINUTE
      const isOver = ticketState === STATE.completed || ticketState === STATE.ignored
      const reset = isOver ? { time: time + 2 * HOUR } : undefined
      // The ticket's own key has to come after the spread, where it replaces the generated one;
      // otherwise ticket and alarm would not find each other.
      return {
        ...newAlarm(estate, customerId, { kind, device, time, reset }),
        businessKey: ownerId,
      }
    })

const alarmsOf = perCustomer((estate, customer) => {
  const nodes = estate.hierarchy(customer.id)
  const { realName: userName } = managerAmong(executorsAt(estate.users, customer.id))
  const make = (index: number, time: number, reset?: Reset) => {
    const kind = kindAt(index)
    return newAlarm(estate, customer.id, {
      kind,
      device: deviceFor(nodes, kind, index),
      time,
      reset,
    })
  }
  const now = nowInSeconds()
  // The gaps widen with the index: 4, 7 and 28 minutes ago for the first three, and about 19 days
  // for the last.
  const open = Array.from({ length: OPEN }, (_, index) =>
    make(index, now - (index ** 3 * 3 + 4) * MINUTE),
  )
  // The youngest began 7 hours ago, and none lasts longer than 404 minutes, so all of them have
  // ended by now.
  const done = Array.from({ length: DONE }, (_, index) => {
    const time = now - (index * 9 + 7) * HOUR
    const end = time + (5 + ((index * 37) % 400)) * MINUTE
    // Each third one was reset by the manager; the others have no name and so went back to normal
    // by themselves.
    return make(index, time, { time: end, ...(index % 3 === 0 && { userName }) })
  })
  return [...withTickets(estate, customer), ...open, ...done]
})

/** Puts a new alarm before the others; `passesAt` is when it ends by itself. */
export function raiseAlarm(
  estate: Estate,
  customerId: number,
  {
    index = 0,
    time = nowInSeconds(),
    passesAt,
  }: { index?: number; time?: number; passesAt?: number } = {},
): Alarm {
  const kind = kindAt(index)
  const device = deviceFor(estate.hierarchy(customerId), kind, index)
  const alarm = newAlarm(estate, customerId, { kind, device, time, passesAt })
  alarmsOf(estate, customerId).unshift(alarm)
  return alarm
}

/** The value behind the latest alarm is back to normal. */
export function passAlarm(estate: Estate, customerId: number): void {
  // The reading brings the list up to date first. It returns a new array but the same alarm
  // objects, so the reset below reaches the stored one.
  const alarm = currentAlarms(estate, customerId).find(({ reset }) => !reset)
  if (alarm) alarm.reset = { time: nowInSeconds() }
}

/** A customer's alarms as they are at this moment, the latest first. */
export function currentAlarms(estate: Estate, customerId: number): readonly Alarm[] {
  const alarms = alarmsOf(estate, customerId)
  const now = nowInSeconds()
  const due = Math.floor((now - estate.since) / RHYTHM)
  // Alarms with `passesAt` serve as the count of those already added, so they must stay in the
  // list. 200 seconds after the start 2 are due; if 1 is held, only index 2 is added, dated 180
  // seconds after the start and passing 4 minutes later.
  const held = alarms.filter(({ passesAt }) => passesAt).length
  for (let index = held + 1; index <= due; index += 1) {
    const time = estate.since + index * RHYTHM
    raiseAlarm(estate, customerId, { index, time, passesAt: time + (2 + (index % 5)) * MINUTE })
  }
  for (const alarm of alarms) {
    // The reset gets the time at which the alarm was to pass, not that of the reading, and an
    // earlier reset is kept.
    if (alarm.passesAt && alarm.passesAt <= now) alarm.reset ??= { time: alarm.passesAt }
  }
  // Sorting a copy leaves the stored order alone.
  return [...alarms].sort((one, other) => other.time - one.time)
}
