import { planFiles } from './planFiles'

/** Each module with what it imports; a "+" marks what it loads later by `import()`. */
type Imports = Readonly<Record<string, string>>

function modulesOf(imports: Imports) {
  const toModule = ([path, names]: [string, string]) => {
    const dependencies = names
      .split(' ')
      .filter(Boolean)
      .map(name => ({
        absolutePath: name.replace('+', ''),
        data: { data: { asyncType: name.startsWith('+') ? 'async' : null } },
      }))
    const code = 'x'.repeat(path === 'icon' ? 100 : 20_000)
    return [path, { dependencies: new Map(dependencies.entries()), output: [{ data: { code } }] }]
  }
  return new Map(Object.entries(imports).map(toModule) as [string, object][])
}

test.each<[string, Imports, Record<string, string>]>([
  [
    'what two late screens share comes with either, and not at the start',
    { start: 'kit +home +alarms', home: 'kit chart', alarms: 'chart', kit: '', chart: '' },
    { start: 'kit start', home: 'home', alarms: 'alarms', 'home,alarms': 'chart' },
  ],
  [
    'what the asking screen has brought is there',
    { start: '+frame', frame: 'list +home +alarms', home: 'list', alarms: 'list', list: '' },
    { start: 'start', frame: 'frame list', home: 'home', alarms: 'alarms' },
  ],
  [
    'but not for a screen that is also opened from elsewhere',
    { start: '+frame +scan', frame: 'list +scan', scan: 'list', list: '' },
    { start: 'start', frame: 'frame', scan: 'scan', 'frame,scan': 'list' },
  ],
  [
    'screens that open each other',
    { start: '+ticket', ticket: '+asset', asset: '+ticket' },
    { start: 'start', ticket: 'ticket', asset: 'asset' },
  ],
  [
    'a small piece gets no file of its own',
    { start: '+home +alarms', home: 'icon', alarms: 'icon', icon: '' },
    { start: 'start', home: 'home icon', alarms: 'alarms icon' },
  ],
])('%s', (_, imports, files) => {
  const planned = planFiles('start', modulesOf(imports))
  expect(
    Object.fromEntries(
      planned.map(({ targets, paths }) => [String(targets), paths.sort().join(' ')]),
    ),
  ).toEqual(files)
})
