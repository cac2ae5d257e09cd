/*
 * Checks how pictures and files are read from a node's record and written back, including
 * malformed values and missing groups.
 */
import { filesIn, logoOf, withLogo, type NodeRecord } from './records'

/**
 * The field without a name comes first, so the picture field has to be searched for rather than
 * taken by position.
 */
const recordWith = (value?: string, fieldGroupName = '基本信息'): NodeRecord => ({
  iconKey: 'kind.png',
  fieldGroupEntityList: [
    { fieldGroupName, fieldValueEntityList: [{ code: 'area' }, { name: '图片', value }] },
  ],
})

// In each row but the first no picture can be read, so the key of the kind is expected.
test.each<[string, NodeRecord, string]>([
  ['a picture of its own', recordWith('[{"key":"own.png"}]'), 'own.png'],
  ['an empty list', recordWith('[]'), 'kind.png'],
  ['no JSON', recordWith('own.png'), 'kind.png'],
  ['a list of nothing', recordWith('[null]'), 'kind.png'],
  ['another group', recordWith('[{"key":"own.png"}]', '资产文档'), 'kind.png'],
  ['no groups', { iconKey: 'kind.png', fieldGroupEntityList: null }, 'kind.png'],
])('the picture of a node: %s', (_, record, key) => {
  expect(logoOf(record)).toBe(key)
})

test('a new picture changes a copy of the record, and its own field alone', () => {
  const record = { ...recordWith('[{"key":"own.png"}]'), id: 7 }
  const changed = withLogo(record, { key: 'new.jpg', name: 'a.jpg' })
  expect(changed).toMatchObject({ id: 7, iconKey: 'kind.png' })
  expect(changed?.fieldGroupEntityList?.[0]?.fieldValueEntityList).toEqual([
    { code: 'area' },
    { name: '图片', value: '[{"key":"new.jpg","name":"a.jpg"}]' },
  ])
  // The record passed in still has its old picture, so the change was made to a copy.
  expect(logoOf(record)).toBe('own.png')
  expect(withLogo(recordWith('', 'other'), { key: 'new.jpg', name: '' })).toBeUndefined()
})

test('a file without a name is called by its key', () => {
  // The second entry has no key and is dropped.
  expect(filesIn('[{"key":"a.pdf"},{"name":"b"}]')).toEqual([{ key: 'a.pdf', name: 'a.pdf' }])
})
