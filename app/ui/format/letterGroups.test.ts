/*
 * Sends one mixed list of names through groupByLetter and compares the whole result, which fixes
 * both the order of the groups and the order inside each one. 长安大厦 lands under C because its first
 * character is sorted by the reading of 常.
 */
import { groupByLetter } from './letterGroups'

test('names stand under their letters, in the order of their readings', () => {
  const names = ['2号楼', '长安大厦', 'beta园区', '北京中心', '重庆路变电站', '保定厂', '安庆', '']
  names.push('上海塔', '成都基地', '天津港', '晟辉大厦', '武汉', 'Alpha Tower', '苏州', '马鞍山')
  const groups = groupByLetter(names.map((Name, Id) => ({ Id, Name })))
  expect(groups.map(({ Name, Children }) => [Name, ...Children.map(each => each.Name)])).toEqual([
    ['#', '', '2号楼'],
    ['A', '安庆', 'Alpha Tower'],
    ['B', '保定厂', '北京中心', 'beta园区'],
    ['C', '长安大厦', '成都基地'],
    ['M', '马鞍山'],
    ['S', '上海塔', '晟辉大厦', '苏州'],
    ['T', '天津港'],
    ['W', '武汉'],
    ['Z', '重庆路变电站'],
  ])
})
