import type { privilege } from '@/app/shell/session/privilege'

export type TabType = 'overview' | 'assetManager' | 'ticket' | 'alarm' | 'profile'

export type TabConfig = { readonly type: TabType; readonly name: string }

type Code = keyof typeof privilege.CodeMap

type Tab = TabConfig & {
  /** The tab shows to whoever holds one of these; without any, to everybody. */
  readonly codes: readonly Code[]
  readonly routeId: string
}

export const TABS: readonly Tab[] = [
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
  { type: 'alarm', name: '报警管理', codes: ['AlarmRead', 'AlarmFull'], routeId: 'alarm' },
  { type: 'profile', name: '个人中心', codes: [], routeId: 'profile' },
]

export const ALARM_CODES: readonly Code[] = ['AlarmRead', 'AlarmFull']

export function tabsFor(hasAuth: (code: Code) => boolean): TabConfig[] {
  return TABS.filter(({ codes }) => codes.length === 0 || codes.some(hasAuth)).map(
    ({ type, name }) => ({ type, name }),
  )
}

/** The first tab of the type; a user without such a tab gets the last one, the profile. */
export function tabIndex(tabs: readonly TabConfig[], type: TabType): number {
  const index = tabs.findIndex(tab => tab.type === type)
  return index < 0 ? tabs.length - 1 : index
}
