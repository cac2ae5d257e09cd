import type { privilege } from '@/app/core/session/privilege'

export type TabType = 'overview' | 'assetManager' | 'ticket' | 'alarm' | 'profile'

type Code = keyof typeof privilege.CodeMap

export type TabConfig = {
  readonly type: TabType
  readonly name: string
  /** The tab shows to whoever holds one of these; without any, to everybody. */
  readonly codes: readonly Code[]
  /** The page registers itself under it. */
  readonly routeId: string
}

export const ALARM_CODES: readonly Code[] = ['AlarmRead', 'AlarmFull']

export const TABS: readonly TabConfig[] = [
  {
    type: 'overview',
    name: '首页概览',
    codes: ['homeOverview', 'dashboardPreview'],
    routeId: 'overview',
  },
  {
    type: 'assetManager',
    name: '资产管理',
    codes: ['LedgerRead', 'LedgerFull', 'AssetTicketExecute', 'AssetTicketFull', 'AssetTicketRead'],
    routeId: 'assetManager',
  },
  {
    type: 'ticket',
    name: '运维工单',
    codes: ['OMTicketExecute', 'OMTicketFull', 'OMTicketRead'],
    routeId: 'xwycTicketList',
  },
  { type: 'alarm', name: '报警管理', codes: ALARM_CODES, routeId: 'alarm' },
  { type: 'profile', name: '个人中心', codes: [], routeId: 'profile' },
]

export const tabsFor = (hasAuth: (code: Code) => boolean): readonly TabConfig[] =>
  TABS.filter(({ codes }) => codes.length === 0 || codes.some(hasAuth))

/** The first tab of the type; a user without such a tab gets the last one, the profile. */
export function getTabIndex(tabs: readonly TabConfig[], type: TabType): number {
  const index = tabs.findIndex(tab => tab.type === type)
  return index < 0 ? tabs.length - 1 : index
}
