import { chinaDistricts } from './chinaDistricts'
import { columnsFor, toStore, withCity, withName, type Region } from './region'

test('the table has every province, and towns where a city has no districts', () => {
  const provinces = chinaDistricts.districts
  const citiesOf = (name: string) => provinces.find(each => each.name === name)!.districts
  expect(provinces).toHaveLength(34)
  expect(['黑龙江省', '广东省', '河南省'].map(name => citiesOf(name).length)).toEqual([13, 21, 18])
  const withTowns = [...citiesOf('广东省'), ...citiesOf('河南省')].filter(({ districts }) =>
    districts.every(({ level }) => level === 'street'),
  )
  expect(withTowns.map(({ name }) => name)).toEqual(['东莞市', '中山市', '济源市'])
})

test.each<[Region, Region]>([
  [
    ['北京市', '', '东城区'],
    ['北京市', '北京城区', '东城区'],
  ],
  [
    ['重庆市', '', '渝中区'],
    ['重庆市', '重庆城区', '渝中区'],
  ],
  [
    ['重庆市', '', '城口县'],
    ['重庆市', '重庆郊县', '城口县'],
  ],
  [
    ['江苏省', '苏州市', '虎丘区'],
    ['江苏省', '苏州市', '虎丘区'],
  ],
])('%j opens the picker at %j', (stored, shown) => {
  expect(withCity(stored)).toEqual(shown)
  expect(columnsFor(shown).map((names, index) => names.includes(shown[index]!))).toEqual([
    true,
    true,
    true,
  ])
})

test('another province begins with its first city, and may have none', () => {
  const region: Region = ['江苏省', '苏州市', '虎丘区']
  expect(withName(region, 0, '上海市')).toEqual(['上海市', '上海城区', '黄浦区'])
  expect(withName(region, 0, '台湾省')).toEqual(['台湾省', '', ''])
  expect(toStore(['上海市', '上海城区', '黄浦区'])).toEqual(['上海市', '', '黄浦区'])
})
