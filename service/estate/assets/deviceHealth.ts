/**
 * Lays out the readings of a breaker as one flat list, in which the names alone tell what belongs
 * together. The position of a part in `PARTS` picks its values from the short arrays below, so the
 * two must keep the same order and length.
 */
const PARTS = ['合闸线圈', '分闸线圈', '储能电机'] as const
const OPERATIONS = 6
const DONE = 128

/**
 * A value may be a text even where it looks like a number, as with the last entry.
 */
type Parameter = { readonly Name: string; readonly Value: number | string; readonly Unit?: string }

/** A little lower with each record. */
const trend = (name: string, latest: number): readonly Parameter[] =>
  Array.from({ length: 10 }, (_, index) => ({
    Name: `${name}趋势曲线${index + 1}`,
    Value: latest + Math.round((9 - index) * 0.8),
  }))

/**
 * Pairs a count with an outcome, going back from the latest: 128 to 123, where only the fourth,
 * 125, has outcome 1.
 */
const operations = (count: string, outcome: string): readonly Parameter[] =>
  Array.from({ length: OPERATIONS }, (_, index) => [
    { Name: `${count}-${index + 1}`, Value: DONE - index },
    { Name: `第N-${index + 1}${outcome}`, Value: index === 3 ? 1 : 0 },
  ]).flat()

/** What a smart breaker tells of itself, under the names of its gateway. */
export const breakerParameters: readonly Parameter[] = [
  { Name: '特性总览健康指数', Value: 86 },
  ...trend('特性总览', 86),
  ...PARTS.flatMap((part, index) => [
    { Name: `${part}健康指数`, Value: [91, 57, 88][index]! },
    { Name: `${part}状态（总）`, Value: [0, 2, 1][index]! },
    ...trend(part, [91, 57, 88][index]!),
    { Name: `${part}脱扣电流`, Value: [0.62, 1.24, 0.41][index]!, Unit: 'A' },
    { Name: `${part}脱扣时间`, Value: [52.4, 44, 7.6][index]!, Unit: index < 2 ? 'ms' : 's' },
  ]),
  ...operations('断路器操作总次数N', '次操作的状态'),
  ...operations('分闸总次数N', '次分闸的状态'),
  ...operations('储能电机运行总次数N', '次储能电机运行的状态'),
  { Name: '手车距离', Value: 12.5, Unit: 'mm' },
  { Name: '断路器状态', Value: '0' },
]
