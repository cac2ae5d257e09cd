import type { Id } from '@/app/core/common/id'
import { isRecord, parseJson } from '@/app/core/common/json'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { localStr } from '@/app/core/texts/localization'

/** As the service lists it. */
export type Dashboard = {
  readonly id: Id
  readonly name?: string | null
  readonly config?: string | null
}

/** The customer's overview has no dashboard. */
type HomeTab = { readonly title: string; readonly dashboardId?: Id }

/** Dashboards of this kind are made for screens on a wall. */
const WALL = 2

function isForPhones({ config }: Dashboard): boolean {
  const settings = parseJson(config ?? '')
  return !isRecord(settings) || settings.type !== WALL
}

/** The customer's own root, or what the user has chosen below it. */
export const isRoot = (node: HierarchyNode | undefined): boolean => !node?.parentId

export function tabsFor(hasOverview: boolean, dashboards: readonly Dashboard[]): HomeTab[] {
  const overview = hasOverview ? [{ title: localStr('客户概览') }] : []
  const shown = dashboards.filter(isForPhones)
  return [...overview, ...shown.map(({ id, name }) => ({ title: name || '-', dashboardId: id }))]
}
