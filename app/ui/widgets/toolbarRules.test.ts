import { barColors, shownActions, spokenName, type ToolbarAction } from './toolbarRules'

test('an action with a code shows only to users who hold it', () => {
  const [edit, bind] = [{ title: 'edit', code: '2105' }, { title: 'bind', code: '9' }]
  const actions = [edit, { title: 'share' }, bind]
  const titles = shownActions(actions, code => code === '9').map(action => action.title)
  expect(titles).toEqual(['share', 'bind'])
})

test.each<[ToolbarAction, string | undefined]>([
  [{ title: '保存' }, '保存'],
  [{ iconType: 'delete' }, 'Delete'],
  [{ iconType: 'share', title: '分享日志' }, '分享日志'],
  [{ isFontIcon: true, type: 'icon_more', title: '&#xf16f;' }, 'More'],
  [{ icon: 7 }, undefined],
])('%j is spoken as %s', (action, name) => {
  expect(spokenName(action)).toBe(name)
})

test.each([
  ['transparent', '#e6e6e6', 'transparent', 'transparent'],
  ['white', '#e6e6e6', 'brand', '#e6e6e6'],
  ['white', '', 'brand', 'brand'],
])('a bar of colour %s with the border "%s"', (color, borderColor, background, border) => {
  expect(barColors(color, borderColor, 'brand')).toEqual({ background, border })
})
