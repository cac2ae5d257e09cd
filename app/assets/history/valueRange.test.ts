import { valueRange } from './valueRange'

test.each([
  ['values from 0', 10, 2, false, 0, 14.286],
  ['small changes of a value', 1, 0.5, false, -1.246, 2.674],
  ['little energy', 1, 0.5, true, 0, 1.429],
  ['nothing but 0', 0, 0, false, 0, 500],
  ['values below 0', -2, -5, false, -5.6, -2],
  ['one value below 0', -3, -3, false, -4.8, -1.8],
  ['up to 0', 0, -2, false, -2.88, 0.48],
  ['hardly anything', 0.0005, 0, false, 0, 1.001],
])('%s', (_, highest, lowest, isEnergy, bottom, top) => {
  const range = valueRange(lowest, highest, isEnergy)
  expect(range[0]).toBeCloseTo(bottom, 3)
  expect(range[1]).toBeCloseTo(top, 3)
})
