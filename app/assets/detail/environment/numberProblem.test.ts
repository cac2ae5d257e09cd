import type { RowType } from '@/app/assets/data/infoRows'
import { numberProblem } from './numberProblem'

const NO_NUMBER = '仅支持数字'

test.each<[string, RowType, string | undefined]>([
  ['', 'humidity', undefined],
  ['  ', 'dust', undefined],
  [' 25.5', 'temperature', undefined],
  ['-5', 'temperature', undefined],
  ['-5', 'humidity', '仅支持正数'],
  ['0', 'dust', undefined],
  ['1e2', 'humidity', undefined],
  ['25℃', 'temperature', NO_NUMBER],
  ['0x10', 'temperature', NO_NUMBER],
  ['.', 'temperature', NO_NUMBER],
])('"%s" as %s: %s', (text, type, problem) => {
  expect(numberProblem(text, type)).toBe(problem)
})
