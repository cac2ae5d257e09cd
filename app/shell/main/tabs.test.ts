import { createPrivileges, privilege } from '@/app/core/session/privilege'
import { getTabIndex, tabsFor } from './tabs'

const typesFor = (...codes: string[]) => {
  const rights = createPrivileges(privilege.CodeMap)
  rights.setPrivilegeCodes(codes)
  return tabsFor(rights.hasAuth).map(tab => tab.type)
}

test.each([
  ['nothing', [], ['profile']],
  ['reading work orders', ['10050'], ['ticket', 'profile']],
  ['one code of each tab', ['3133', '10052', '10056', '10012'], undefined],
])(
  'whoever holds %s',
  (_, codes, types = ['overview', 'assetManager', 'ticket', 'alarm', 'profile']) => {
    expect(typesFor(...codes)).toEqual(types)
  },
)

test('a tab that the user lacks counts as the last one', () => {
  const tabs = tabsFor(code => code === 'OMTicketRead')
  expect([getTabIndex(tabs, 'ticket'), getTabIndex(tabs, 'alarm')]).toEqual([0, 1])
})
