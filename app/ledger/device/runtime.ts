import type { Id } from '@/app/core/common/id'
import { askList, askService } from '@/app/core/net/askService'
import { askGroups, KIND, type Parameter, type ParameterGroup } from './parameters'

export type Runtime = {
  /** At which values the device protects what is behind it. */
  readonly protection: readonly Parameter[]
  /** How much of its life is over: 1 is the end. */
  readonly aging?: number
  readonly groups: readonly ParameterGroup[]
  /** Some of it did not load. */
  readonly isPartial: boolean
}

type AgingRecord = { readonly aging?: unknown; readonly state?: unknown } | null

export function agingOf(record: AgingRecord): number | undefined {
  const { aging, state } = record ?? {}
  return typeof aging === 'number' && typeof state === 'number' && state !== 0
    ? aging / state
    : undefined
}

export const isEmptyRuntime = ({ protection, aging, groups }: Runtime): boolean =>
  protection.length === 0 && aging === undefined && groups.length === 0

/** Its parts come from different places: one that fails takes no other with it. */
export async function askRuntime(hierarchyId: Id): Promise<Runtime> {
  const answers = await Promise.allSettled([
    askList<Parameter>('getParameterConfigAndValue', { hierarchyId, type: KIND.protection }),
    askService<AgingRecord>('getAgingData', { hierarchyId }).then(agingOf),
    askGroups(hierarchyId, KIND.runtime),
  ])
  const [protection, aging, groups] = answers
  const failed = answers.find(answer => answer.status === 'rejected')
  const runtime = {
    protection: protection.status === 'fulfilled' ? protection.value : [],
    aging: aging.status === 'fulfilled' ? aging.value : undefined,
    groups: groups.status === 'fulfilled' ? groups.value : [],
    isPartial: failed !== undefined,
  }
  if (failed && isEmptyRuntime(runtime)) throw failed.reason
  return runtime
}
