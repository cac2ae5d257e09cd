import { recordsIn } from '@/app/core/common/actions'
import { isEmptyString } from '@/app/core/common/commonUtils'
import type { Id } from '@/app/core/common/id'
import { askList } from '@/app/core/net/askService'
import { localStr } from '@/app/core/texts/localization'
import { formatNumber } from '@/app/ui/format/formatNumber'

type Value = number | string | null

/** Something that is measured at a device, or set there. */
export type Parameter = {
  readonly name: string
  readonly unit?: string | null
  /** Its history is known by this number; what no meter measures has none. */
  readonly tagId?: number | null
  /** Live values are asked for one by one, with these. */
  readonly deviceId?: Id
  readonly deviceParameterId?: Id
  readonly gatewayId?: Id
  readonly value?: Value
}

export type ParameterGroup = { readonly title: string; readonly items: readonly Parameter[] }

type GroupRecord = {
  readonly groupName?: string | null
  readonly displayType?: number
  readonly deviceParameterList?: readonly Parameter[] | null
}

/** What is measured now, and what tells how the device has aged. */
export const KIND = { live: 2, protection: 3, runtime: 5 } as const

const HIDDEN = 0

/** A value with its unit; 0 is one, and a switch may answer with a word. */
export function valueText(value: Value | undefined, unit?: string | null): string {
  if (isEmptyString(value) || value === undefined) return '-'
  const text = Number.isNaN(Number(value)) ? String(value) : formatNumber(value)
  return `${text}${isEmptyString(unit) ? '' : unit}`
}

/** The groups as the customer has made them; without any, all parameters stand in one. */
export async function askGroups(
  hierarchyId: Id,
  type: typeof KIND.live | typeof KIND.runtime,
): Promise<readonly ParameterGroup[]> {
  const groups = await askList<GroupRecord>('findGroups', { hierarchyId, type })
  if (groups.length > 0) {
    return groups
      .filter(({ displayType }) => displayType !== HIDDEN)
      .map(group => ({
        title: group.groupName ?? '',
        items: recordsIn(group, 'deviceParameterList'),
      }))
  }
  const items = await askList<Parameter>('getDeviceConfigByHierarchy', { hierarchyId, type })
  return items.length > 0 ? [{ title: localStr('lang_asset_runtime_default_group'), items }] : []
}
