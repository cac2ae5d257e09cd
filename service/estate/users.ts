/** The codes of everything that the app can show or do. */
const ALL = [
  '10070',
  '10012',
  '2135',
  '2133',
  '2105',
  '2106',
  '2176',
  '2177',
  '2178',
  '2168',
  '2169',
  '7101',
  '7102',
  '7103',
  '7104',
  '7106',
  '7107',
  '7108',
  '7110',
  '10050',
  '10049',
  '10052',
  '3135',
  '3133',
  '10054',
  '10053',
  '10056',
  '10008',
  '10007',
]
/** Work orders and alarms, to read only. */
const READER = ['10050', '3135']

export type User = {
  readonly id: number
  readonly name: string
  readonly password: string
  realName: string
  phone: string
  email: string
  /** Customers by id; the tenants follow from them. */
  readonly customers: readonly number[]
  readonly privileges: readonly string[]
  /** Holds rights on the first site of each customer only. */
  readonly isLimited?: boolean
  /** Why the account can't be deregistered. */
  readonly refusal?: readonly [code: string, message: string]
  hasAgreedPrivacy?: boolean
}

const FIRST_ADMIN = ['E000098', '租户初始管理员不可以注销！'] as const
const EAST = [2001, 2002, 2003, 2004, 2005, 2006, 2007, 2008, 2009, 2010, 2011, 2012]
const SOUTH = [3001, 3002, 3003]

type Row = [
  name: string,
  password: string,
  realName: string,
  customers: readonly number[],
  privileges: readonly string[],
  more?: Partial<User>,
]

// prettier-ignore
const ROWS: readonly Row[] = [
  // one tenant with one customer: lands in the main frame, with every tab
  ['chen.jie',  'Ampere#2025',  '陈杰',   [2001], ALL],
  // two tenants with many customers: chooses both
  ['lin.yue',   'Voltage#220',  '林悦',   [...EAST, ...SOUTH], ALL],
  // one tenant with some customers, reads work orders and alarms of one site each
  ['zhao.lei',  'Breaker#630',  '赵磊',   [2001, 2002, 2003], READER, { isLimited: true }],
  // no rights: sees the profile tab only
  ['sun.hao',   'Profile#001',  '孙浩',   [2002], []],
  // the tenant's first administrator: can't be deregistered
  ['wu.admin',  'Founder#100',  '吴建国', [2001], ALL, { refusal: FIRST_ADMIN }],
  // may be deregistered
  ['he.ting',   'Goodbye#365',  '何婷',   [3001], READER],
  // a password that the policy no longer takes
  ['ma.old',    'ma123456',     '马国强', [2002], READER],
  // one very large customer, for measuring
  ['tang.min',  'Stations#040', '唐敏',   [4001], ALL],
]

export const makeUsers = (): User[] =>
  ROWS.map(([name, password, realName, customers, privileges, more], index) => ({
    id: 5001 + index,
    name,
    password,
    realName,
    phone: `1380000${5001 + index}`,
    email: `${name}@amperio.example`,
    customers,
    privileges,
    hasAgreedPrivacy: true,
    ...more,
  }))

/** Who is named to somebody who starts the app for the first time. */
export const GUIDE = { name: ROWS[0]![0], password: ROWS[0]![1] }
