/*
 * Checks how a record's field groups become what the place screen draws, with one record that has
 * its groups out of order.
 */
import { groupsOf } from './assetGroups'

// The orders 3, 2, 1 come out as 1, 2, 3. The code "tag" is hidden among the basics but kept in
// the other group.
test('groups stand in their order, with pictures and files in place of their JSON', () => {
  const fields = (...list: readonly (readonly [code: string, value: string])[]) =>
    list.map(([code, value]) => ({ fieldTemplateLabel: `${code}?`, code, value }))
  const file = '[{"key":"k.pdf","name":"Plan.pdf"}]'
  const record = {
    fieldGroupEntityList: [
      {
        fieldGroupName: '资产文档',
        order: 3,
        fieldValueEntityList: fields(['DOC', file], ['b', 'x']),
      },
      {
        fieldGroupName: '其他',
        order: 2,
        fieldValueEntityList: fields(['tag', ''], ['view', file]),
      },
      {
        fieldGroupName: '基本信息',
        order: 1,
        fieldValueEntityList: fields(['tag', 'x'], ['area', '9']),
      },
    ],
  }
  // The value "x" among the documents is no file list, so it adds no file and no row.
  expect(groupsOf(record)).toEqual([
    { isBasic: true, rows: [{ name: 'area?', value: '9' }], files: [] },
    {
      isBasic: false,
      rows: [
        { name: 'tag?', value: '' },
        { name: 'view?', value: file, picture: 'k.pdf' },
      ],
      files: [],
    },
    { isBasic: false, rows: [], files: [{ key: 'k.pdf', name: 'Plan.pdf' }] },
  ])
})
