/**
 * Holds the fixed tenants and customers, the latter written as short rows and turned into objects
 * on loading. A customer names no tenant in its row: the thousands of its id decide, so 2001
 * belongs to tenant 101 and 3001 to 102. Bills, plans and older alarms build their own numbers on
 * the customer's id, so changing an id changes theirs.
 */
export type Tenant = { readonly id: number; readonly name: string; readonly emblem: string }

/**
 * Ids need exactly four digits, because the older alarms are recognised by eight, four of them for
 * the customer.
 */
export type Customer = {
  readonly id: number
  readonly tenantId: number
  readonly name: string
  /** Begins the codes of the customer's devices. */
  readonly code: string
  /** The drawing of its logo. */
  readonly emblem: string
  /** Each site with its number of power rooms. */
  readonly sites: readonly (readonly [name: string, rooms: number])[]
}

/**
 * The ids must follow on from 101, as `CUSTOMERS` calculates them.
 */
export const TENANTS: readonly Tenant[] = [
  { id: 101, name: '华东智慧能源服务有限公司', emblem: 'lightning-bolt' },
  { id: 102, name: '华南设施运维中心', emblem: 'transmission-tower' },
  { id: 103, name: '滨海轨道供电公司', emblem: 'train' },
]

/** Everything about it is large: thousands of nodes, people and tickets, for measuring. */
export const LARGE_CUSTOMER = 4001
/**
 * `as const` keeps each entry a pair of name and number, which `sites` demands. With the depot
 * added below, the large customer has 41 sites and 246 power rooms.
 */
const STATIONS = Array.from({ length: 40 }, (_, index) => [`${index + 1}号站`, 6] as const)

type Row = [id: number, name: string, code: string, emblem: string, sites: Customer['sites']]

// prettier-ignore
const ROWS: readonly Row[] = [
  [2001, '临港精密制造有限公司', 'LG', 'factory', [
    ['一号厂房', 3], ['二号厂房', 3], ['三号厂房', 2], ['动力中心', 4], ['研发楼', 2], ['成品仓库', 1],
  ]],
  [2002, '浦江国际中心', 'PJ', 'office-building', [['A座', 2], ['B座', 2], ['裙楼', 1]]],
  [2003, '云谷数据中心', 'YG', 'server-network', [['一号机房楼', 4], ['二号机房楼', 4], ['柴发机房', 1]]],
  [2004, '明珠购物广场', 'MZ', 'shopping', [['商场主楼', 2], ['地下车库', 1]]],
  [2005, '江北第二自来水厂', 'JB', 'water-pump', [['取水泵站', 1], ['送水泵站', 2]]],
  [2006, '东湖人民医院', 'DH', 'hospital-building', [['门诊楼', 2], ['住院楼', 2], ['医技楼', 1]]],
  [2007, '金鸡湖生物医药园', 'JJ', 'flask-outline', [['实验楼', 2], ['中试车间', 1]]],
  [2008, '太仓冷链物流园', 'TC', 'snowflake', [['一号冷库', 1], ['二号冷库', 1]]],
  [2009, '西溪软件园', 'XX', 'code-braces', [['1号楼', 1], ['2号楼', 1], ['3号楼', 1]]],
  [2010, '北仑纺织印染厂', 'BL', 'tshirt-crew', [['染整车间', 2], ['污水处理站', 1]]],
  [2011, '嘉定汽车零部件厂', 'JD', 'car-cog', [['冲压车间', 2], ['焊装车间', 2]]],
  [2012, '滨江实验学校', 'BJ', 'school', [['教学楼', 1], ['体育馆', 1]]],
  [3001, '深湾科技大厦', 'SW', 'domain', [['塔楼', 3], ['裙楼', 1]]],
  [3002, '南沙冷冻食品厂', 'NS', 'fish', [['加工车间', 2], ['冷库', 1]]],
  [3003, '佛山建筑陶瓷二厂', 'FS', 'wall', [['窑炉车间', 2], ['原料车间', 1]]],
  [LARGE_CUSTOMER, '滨海地铁一号线', 'BH', 'subway-variant', [...STATIONS, ['车辆段', 6]]],
]

/**
 * 4001 gives 4 + 99 = 103. An id from 5001 on would need a tenant 104 first.
 */
export const CUSTOMERS: readonly Customer[] = ROWS.map(([id, name, code, emblem, sites]) => ({
  id,
  tenantId: Math.floor(id / 1000) + 99,
  name,
  code,
  emblem,
  sites,
}))
