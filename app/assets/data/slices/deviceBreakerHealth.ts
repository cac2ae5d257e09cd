import type { Entered } from '@/app/assets/data/nodeRecords'
import type { Setting } from './deviceRuntimeRecord'

/** A value of the last records; the latest has the highest place. */
export type TrendPoint = { readonly at: number; readonly value: number }

/** The breaker was operated for the `index`-th time, and this is how it went. */
export type Operation = { readonly index?: Entered; readonly value?: Entered }

export type Measured = { readonly value?: Entered; readonly unit?: string | null }

/** The health of the whole breaker, or of one of its parts. */
export type PartHealth = {
  readonly healthIndex?: Entered
  readonly trend: readonly TrendPoint[]
  readonly operations: readonly Operation[]
  readonly status?: Entered
  readonly current?: Measured
  readonly time?: Measured
}

export type BreakerHealth = {
  readonly overall: PartHealth
  readonly closingCoil: PartHealth
  readonly openingCoil: PartHealth
  readonly motor: PartHealth
  /** How far the truck has been drawn out. */
  readonly handcart?: Measured
  /** Where it stands, as the service sends it. No screen shows that. */
  readonly handcartPosition?: Entered
  readonly breakerStatus?: Entered
}

/** By these names the service's parameters are known. */
type Names = {
  readonly part: string
  readonly count: string
  readonly outcome: string
}

const WHOLE: Names = { part: '特性总览', count: '断路器操作总次数N', outcome: '次操作的状态' }
const CLOSING_COIL: Names = { part: '合闸线圈', count: WHOLE.count, outcome: '次合闸的状态' }
const OPENING_COIL: Names = { part: '分闸线圈', count: '分闸总次数N', outcome: '次分闸的状态' }
const MOTOR: Names = {
  part: '储能电机',
  count: '储能电机运行总次数N',
  outcome: '次储能电机运行的状态',
}

function trendOf(parameters: readonly Setting[], prefix: string): readonly TrendPoint[] {
  return parameters
    .filter(({ Name }) => Name.startsWith(prefix))
    .map(({ Name, Value }) => ({
      at: parseInt(Name.slice(prefix.length), 10),
      value: parseFloat(String(Value)),
    }))
    .filter(({ at, value }) => at > 0 && !Number.isNaN(value))
    .sort((one, other) => one.at - other.at)
}

/** "断路器操作总次数N-3" and "第N-3次操作的状态" both speak of the third operation before the last. */
const numberIn = (name: string, marker: string): number =>
  parseInt(name.replace(marker, '').replace('-', '').replace('第N', ''), 10) || 0

function operationsOf(
  parameters: readonly Setting[],
  { count, outcome }: Names,
): readonly Operation[] {
  const operations: Operation[] = []
  for (const { Name, Value } of parameters) {
    const [marker, field] = Name.includes(count) ? [count, 'index'] : [outcome, 'value']
    if (!Name.includes(marker)) continue
    const place = numberIn(Name, marker)
    operations[place] = { ...operations[place], [field]: Value }
  }
  // Some of the places have no operation.
  return operations.filter(Boolean)
}

export function toBreakerHealth(parameters: readonly Setting[]): BreakerHealth {
  const byName = new Map(parameters.map(parameter => [parameter.Name, parameter]))
  const measured = (name: string): Measured | undefined => {
    const found = byName.get(name)
    return found && { value: found.Value, unit: found.Unit }
  }
  const healthOf = (names: Names): PartHealth => ({
    healthIndex: byName.get(`${names.part}健康指数`)?.Value,
    trend: trendOf(parameters, `${names.part}趋势曲线`),
    operations: operationsOf(parameters, names),
    status: byName.get(`${names.part}状态（总）`)?.Value,
    current: measured(`${names.part}脱扣电流`),
    time: measured(`${names.part}脱扣时间`),
  })
  return {
    overall: healthOf(WHOLE),
    closingCoil: healthOf(CLOSING_COIL),
    openingCoil: healthOf(OPENING_COIL),
    motor: healthOf(MOTOR),
    handcart: measured('手车距离'),
    handcartPosition: byName.get('手车位置')?.Value,
    breakerStatus: byName.get('断路器状态')?.Value,
  }
}
