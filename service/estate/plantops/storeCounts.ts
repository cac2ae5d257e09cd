/*
 * Provides one count of spare parts per customer, planned from today, and the departments that it
 * refers to. The count is made at the first request and then held, so its name, number and dates
 * keep that day.
 */
import dayjs from 'dayjs'
import { perCustomer } from '../perCustomer'

type SparePart = {
  readonly id: number
  readonly inventoryId: number
  readonly name: string
  readonly code: string
  readonly brand: string
  readonly typeName: string
  /** The counted quantity. */
  inventoryResults: number | null
}

/** A count of the spare parts in the store. */
export type StoreCount = {
  readonly id: number
  readonly inventoryName: string
  readonly inventoryNo: string
  readonly planStartTime: string
  readonly planEndTime: string
  readonly principal: string
  executionStatus: 'NOT_STARTED' | 'EXECUTING' | 'FINISHED'
  readonly remark: string | null
  readonly classroomId: number
  readonly ownershipSystemId: number
  readonly list: readonly SparePart[]
}

/** The departments of a plant, each with its systems. */
export const DEPARTMENTS = [
  { value: 30, label: '设备课', children: [{ value: 301, label: '产线设备' }] },
  {
    value: 31,
    label: '厂务课',
    children: [
      { value: 311, label: '空压系统' },
      { value: 312, label: '纯水系统' },
    ],
  },
]

/**
 * Also the base of the part ids, which run from 910100 to 910104 and leave room for a hundred
 * parts.
 */
const ID = 9101
/**
 * The last entry is the counted quantity; null means that the part has none yet. The values are
 * copied into new objects for each customer, so counting does not change this table.
 */
const PARTS = [
  ['深沟球轴承 6205', 'BJ-ZC-6205', '洛轴', '轴承', 12],
  ['机械密封 Φ35', 'BJ-MF-0035', '博格曼', '密封件', 4],
  ['交流接触器 65A', 'BJ-JC-0065', '正泰', '电气', null],
  ['袋式过滤器滤袋', 'BJ-LD-0002', '颇尔', '滤材', null],
  ['三角带 B1250', 'BJ-SD-1250', '三力士', '传动件', null],
] as const

export const storeCountsOf = perCustomer<StoreCount>(() => {
  const start = dayjs().startOf('day')
  // The place is given by values from DEPARTMENTS: 31 is 厂务课 and 311 its child 空压系统. They have to
  // change together.
  return [
    {
      id: ID,
      inventoryName: `${start.format('M')}月备件盘点`,
      inventoryNo: `PD${start.format('YYYYMMDD')}01`,
      planStartTime: start.format('YYYY-MM-DD HH:mm:ss'),
      planEndTime: start.add(2, 'day').format('YYYY-MM-DD HH:mm:ss'),
      principal: '陈杰',
      executionStatus: 'NOT_STARTED',
      remark: null,
      classroomId: 31,
      ownershipSystemId: 311,
      list: PARTS.map(([name, code, brand, typeName, inventoryResults], index) => ({
        id: ID * 100 + index,
        inventoryId: ID,
        name,
        code,
        brand,
        typeName,
        inventoryResults,
      })),
    },
  ]
})
