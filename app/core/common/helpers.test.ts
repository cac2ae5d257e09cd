/*
 * Checks picture addresses, the hierarchy search, the grouping of records and the cutting of
 * decimals. The host and the storage path are module state, so the order of the steps in the first
 * test matters.
 */
import {
  decimalNumber,
  getIdaaslogo,
  getImageUrlByKey,
  searchTree,
  setImageOssPath,
  sortArray,
} from './helpers'
import { setImageHost } from './hosts'

test('a picture lies on the server host, under the storage path that its key may hold already', () => {
  setImageHost('https://host.example')
  expect(getImageUrlByKey('')).toBe('')
  // Never "https://host.example.other.com": the key must not become a part of the host.
  expect(getImageUrlByKey('.other.com')).toBe('https://host.example/.other.com')

  setImageOssPath('/p/')
  expect(getImageUrlByKey('x.png')).toBe('https://host.example/p/x.png')
  // The key holds the path already, so it is not put in front twice.
  expect(getImageUrlByKey('/p/x.png')).toBe('https://host.example/p/x.png')
  // Unencoded, the "&" would end the file id and begin another parameter.
  expect(getIdaaslogo('a&b')).toBe('https://host.example/bff/zt/rest/idaas/getFile?fileId=a%26b')
})

/**
 * 9 lies under 4, and 4 under 2, which has no name. The parent of 7 is not in the list, so its
 * chain ends at once.
 */
const NODES = [
  { id: 9, parentId: 4, name: 'Transformer 1', labels: [] },
  { id: 4, parentId: 2, name: 'North plant', labels: ['site'] },
  { id: 2, parentId: 0, labels: [] },
  { id: 7, parentId: 99, name: 'South plant', labels: ['site'] },
  { id: 3, parentId: 2, name: 'Office', labels: null },
]

test.each<[string, string, boolean, number[]]>([
  ['sites with what lies above them', '', true, [2, 4, 7]],
  ['sites by name', 'South', true, [7]],
  ['a device is no site', 'Transformer', true, []],
  ['all nodes, parents joining in whatever their names', 'Transformer', false, [2, 4, 9]],
])('hierarchy search: %s', (_, text, sitesOnly, ids) => {
  // Node 2 can come in only as an ancestor, since a node without a name matches no text, not even
  // "".
  expect(searchTree(NODES, text, sitesOnly).map(node => node.id)).toEqual(ids)
})

test('groups keep their order, but whole numbers come first', () => {
  const records = ['b', 7, 'a', undefined, 2, 'b', 7].map((no, at) => ({ warehouseExitNo: no, at }))
  const places = sortArray(records).map(group => group.map(record => record.at))
  // The numbers 2 and 7 come first, then "b", "a" and the missing value as they first appear.
  expect(places).toEqual([[4], [1, 6], [0, 5], [2], [3]])
})

test.each([
  [1.239, 2, '1.23'],
  [2, 2, '2.00'],
  [0.00000015, 7, '0.0000001'],
])('%s cut to %s decimals', (value, digits, text) => {
  // Rounding would turn 1.239 into 1.24. The smallest value would be written 1.5e-7, which has no
  // decimals to cut until it is spelled out.
  expect(decimalNumber(value, digits)).toBe(text)
})
