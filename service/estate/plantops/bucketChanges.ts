/*
 * Makes 73 changes of acid buckets for a customer: 45 to do, two under way and 26 finished. Each
 * row holds a status, an offset in hours and the places of two people, and makeChange derives the
 * remaining fields from these and the row's index. The list is held by perCustomer, so the fields
 * that are not readonly can be changed in place as a task moves on.
 */
import dayjs, { type Dayjs } from 'dayjs'
import { executorsAt } from '../people'
import { perCustomer } from '../perCustomer'
import type { User } from '../users'

export type BucketChange = {
  readonly id: number
  readonly deviceName: string | null
  readonly positionName: string
  /** What the code at the unit says of it. */
  readonly deviceId: number
  readonly planChangeTime: string
  readonly createBy: string
  readonly createTime: string
  status: 'FORE_EXECUTE' | 'EXECUTEING' | 'FINISHED'
  operator: string | null
  operatorId: number | null
  confirm: string | null
  confirmId: number | null
  actualStartTime: string | null
  actualEndTime: string | null
  serialNo: string | null
  remark: string | null
}

const UNITS = ['硫酸供应单元', '盐酸供应单元', '氢氟酸供应单元', '硝酸供应单元', '废水中和单元']
const POSITIONS = ['A桶位', 'B桶位', '备用桶位']
const FIRST_DEVICE = 7101

const write = (time: Dayjs) => time.format('YYYY-MM-DD HH:mm:ss')

/** Whom a task names, by their places among the people: [operator, confirmer]. */
type Persons = readonly [number, number] | null
type Row = readonly [status: BucketChange['status'], hoursFromNow: number, Persons]

/**
 * Spells out a run of similar rows; the index spaces them, so the 42 open ones lie 8 to 254 hours
 * ahead.
 */
const every = (count: number, row: (index: number) => Row) =>
  Array.from({ length: count }, (_, i) => row(i))

/** The first three to do are free, the user's own, and that of others. */
const ROWS: readonly Row[] = [
  ['FORE_EXECUTE', 2, null],
  ['FORE_EXECUTE', 3, [0, 1]],
  ['FORE_EXECUTE', 5, [2, 3]],
  ...every(42, index => ['FORE_EXECUTE', 8 + index * 6, index % 4 === 3 ? [2, 3] : null]),
  ['EXECUTEING', -1, [0, 1]],
  ['EXECUTEING', -2, [2, 3]],
  ...every(26, index => ['FINISHED', -20 - index * 12, [index % 4, 4]]),
]

function makeChange(
  [status, hours, persons]: Row,
  index: number,
  people: readonly User[],
): BucketChange {
  // Starts from the full hour. At 14:20 an offset of -1 gives 13:00, and the actual start four
  // minutes later is already past.
  const plan = dayjs().startOf('hour').add(hours, 'hour')
  // Places count in the order of executorsAt. A row without persons, or a place beyond the end of
  // the list, leaves undefined, which becomes null below.
  const [operator, confirmer] = (persons ?? []).map(place => people[place])
  const isStarted = status !== 'FORE_EXECUTE'
  const isFinished = status === 'FINISHED'
  // Name and device id share this number, so a unit keeps its id: index 7 gives unit 2 and device
  // 7103.
  const unit = index % UNITS.length
  return {
    id: 8001 + index,
    deviceName: UNITS[unit]!,
    positionName: POSITIONS[index % POSITIONS.length]!,
    deviceId: FIRST_DEVICE + unit,
    planChangeTime: write(plan),
    createBy: '吴建国',
    createTime: write(plan.subtract(3, 'day')),
    status,
    operator: operator?.realName ?? null,
    operatorId: operator?.id ?? null,
    confirm: confirmer?.realName ?? null,
    confirmId: confirmer?.id ?? null,
    actualStartTime: isStarted ? write(plan.add(4, 'minute')) : null,
    actualEndTime: isFinished ? write(plan.add(35, 'minute')) : null,
    serialNo: isFinished ? `SN${plan.format('YYMMDD')}${10 + (index % 80)}` : null,
    remark: isFinished && index % 5 === 0 ? '旧桶余液约5升，已送中和池。' : null,
  }
}

/** The changes of acid buckets, with dates around today. */
export const bucketChangesOf = perCustomer((estate, { id }) => {
  const people = executorsAt(estate.users, id)
  return ROWS.map((row, index) => makeChange(row, index, people))
})
