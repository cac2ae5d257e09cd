import { loadAirBottleCurrentState, loadInStandByBottleState } from './airBottleActions'

test('a scanned tag can’t change the address of its check', () => {
  const check = '/zizu/api/gas/decanting/task/tag/check'
  expect(loadAirBottleCurrentState(12, 'K7').url).toBe(`${check}/12/K7`)
  expect(loadInStandByBottleState(12, '../K7?a=1').url).toBe(`${check}/dj/12/..%2FK7%3Fa%3D1`)
})
