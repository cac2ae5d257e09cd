/*
 * Checks how splitParameters parts the basics from the rest.
 */
import { splitParameters } from './basicInfo'

test('the basics stand first in the language of the user, and each parameter stands once', () => {
  const parameters = [
    { valueName: '防护等级', valueText: ['IP30'] },
    { valueName: '设备型号', valueText: ['KM2', 'old'] },
    { valueName: '额定电压', valueText: null },
    { valueName: null, valueText: ['7'] },
  ]
  const { basics, others } = splitParameters(parameters, 'en')
  // All six basics stay, even those the service did not send; the manufacturer then has no value.
  expect(basics).toHaveLength(6)
  expect(basics.slice(0, 2)).toEqual([
    { name: 'Device Model', value: 'KM2' },
    { name: 'Manufacturer', value: undefined },
  ])
  // Other names stay untranslated, and the nameless parameter is dropped.
  expect(others).toEqual([
    { name: '防护等级', value: 'IP30' },
    { name: '额定电压', value: undefined },
  ])
})
