import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

test('every form for the browser is held against that for phones', () => {
  const pairs = readFileSync(join(__dirname, 'pairs.ts'), 'utf8')
  const forms = readdirSync(__dirname).flatMap(name => /^(\w+)\.web\.tsx?$/.exec(name)?.[1] ?? [])
  expect(forms.filter(name => !pairs.includes(`import('./${name}.web')`))).toEqual([])
})
