import { Appearance, StyleSheet } from 'react-native'
import { amStyleProxy, appTheme, changeTheme, isDarkMode, tokenNamed } from './appTheme'

const apply = (scheme: 'light' | 'dark' | null) => {
  jest.spyOn(Appearance, 'getColorScheme').mockReturnValue(scheme ?? undefined)
  changeTheme()
}

test('tokens follow the applied scheme in place, and fixed ones stay', () => {
  const held = appTheme
  const seen = () => [held.vhBrandNomarl, held.vhfill2, held.vhFontSize, held.text.primary]

  apply(null)
  expect(seen()).toEqual(['#3DCD58', 'rgba(0,0,0,0.06)', undefined, '#333'])
  apply('dark')
  expect(seen()).toEqual(['#36b04e', 'rgba(255, 255, 255, 0.08)', '14px', '#333'])
  apply('light')
  expect(seen()).toEqual(['#3dcd58', 'rgba(0,0,0,0.06)', '14px', '#333'])
})

test('dark mode is the applied scheme, not a newer one of the system', () => {
  apply('dark')
  jest.spyOn(Appearance, 'getColorScheme').mockReturnValue('light')
  expect(isDarkMode()).toBe(true)
  changeTheme()
  expect(isDarkMode()).toBe(false)
})

test('a sheet is built on its first read, and once more after each change of scheme', () => {
  const build = jest.fn(() => StyleSheet.create({ title: { color: appTheme.vhTextTitle } }))
  const styles = amStyleProxy(build)
  const read = () => styles.title.color
  expect(build).not.toHaveBeenCalled()

  apply('light')
  expect([read(), read()]).toEqual(Array(2).fill('rgba(0, 0, 0, 0.88)'))
  expect(build).toHaveBeenCalledTimes(1)
  apply('dark')
  expect([read(), read()]).toEqual(Array(2).fill('rgba(255, 255, 255, 0.85)'))
  expect(build).toHaveBeenCalledTimes(2)
})

test('data can name a colour, and nothing else', () => {
  apply('light')
  expect(['vhOthersGreen', 'theme', 'text', 'toString', 'vhNone'].map(tokenNamed)).toEqual([
    '#3dcd58',
    '#3dcd58',
    undefined,
    undefined,
    undefined,
  ])
})
