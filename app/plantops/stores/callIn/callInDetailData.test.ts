/*
 * Checks how the form of a call-in order or an alarm is filled from sample records. Each test
 * starts from fresh initial sections, runs the matching `config...` function and looks at the rows
 * it gives back. The cases cover who may edit a part, how links to files are built, and what
 * stands in for absent values.
 */
import { secureStore } from '@/app/core/session/secureStore'
import { settings } from '@/platform/settings'
import {
  CallAlarmInitialDataInfo,
  CallInInitialDataInfo,
  configCallAlarmDataInfo,
  configCallInDataInfo,
  findCanEditOrderList,
} from './callInDetailData'

const DEPARTMENTS = [
  { id: 1, name: '厂务课' },
  { id: 2, name: '设备课' },
]
/**
 * The id is a text here and a number in `DEPARTMENTS`, so the tests also need ids to match across
 * the two.
 */
const OWN = [{ id: '1' }]
const order = (deptId: number, state: number, more = {}) => ({
  orderId: 7,
  subOrderId: deptId * 10 + state,
  deptId,
  state,
  content: null,
  ...more,
})

const rowsOf = async (...subOrderList: ReturnType<typeof order>[]) => {
  const form = await configCallInDataInfo(
    { type: 2, subOrderList },
    CallInInitialDataInfo(),
    DEPARTMENTS,
    OWN,
  )
  return { form, rows: (form[1] as Extract<(typeof form)[number], { orders: unknown }>).orders }
}

// Only the third part is both the user's own (department 1) and under way (state 3). The second is
// their own but not begun: it can't be edited, yet its content is '' rather than '-'. Department 3
// is not in the list and so shows '-'.
test('a department edits its own part while that is under way', async () => {
  const { form, rows } = await rowsOf(order(2, 3), order(1, 2), order(1, 3), order(3, 4))
  expect(rows.map(row => [row.department, row.statusString, row.canEdit, row.content])).toEqual([
    ['设备课', '执行中', false, '-'],
    ['厂务课', '未开始', false, ''],
    ['厂务课', '执行中', true, ''],
    ['-', '已完成', false, '-'],
  ])
  expect(findCanEditOrderList(form)).toBe(rows[2])
  expect(form[0]).toMatchObject({
    remark: '-',
    data: { 2: { title: '投诉人' }, 5: { title: '投诉时间', subTitle: '-' } },
  })
})

// The case without a token has to run first, since the second one stores a token that nothing here
// removes.
test.each([
  [null, ''],
  ['a&b', 'a%26b'],
])('with the token %p, a file name can’t change its address', async (token, sent) => {
  if (token) await secureStore.setItem('CALLINTOKEN', token)
  const { rows } = await rowsOf(order(1, 3, { files: [{ file: '../a?b.jpg', name: '泵' }] }))
  const key = '..%2Fa%3Fb.jpg'
  expect(rows[0]!.pictures[0]!.uri).toBe(
    `${settings.callInFileHost}/inf/api/order/getFile/${key}?token=${sent}&file=${key}`,
  )
})

test('an alarm without its device', async () => {
  const alarm = { mName: '漏液', level: 1, value: 0, content: '' }
  const [basic] = await configCallAlarmDataInfo(alarm, null, CallAlarmInitialDataInfo(), null, null)
  expect(basic).toMatchObject({
    remark: '',
    data: {
      0: { subTitle: '漏液', value: 0 },
      // The levels come as texts.
      2: { subTitle: '-' },
      3: { subTitle: '--' },
      4: { subTitle: '-' },
      5: { subTitle: 0 },
    },
  })
})
