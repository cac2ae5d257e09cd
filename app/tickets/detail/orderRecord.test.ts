import { isOrderId, keptId, toOrder } from './orderRecord'

test.each<[string, boolean, boolean]>([
  ['15', false, true],
  ['1a', false, false],
  ['1a', true, true],
  ['deletediscuss/77', false, false],
  ['../15', true, false],
  ['', false, false],
])('a link with the id "%s", hexadecimal: %s', (id, fromHex, isOne) => {
  expect(isOrderId(id, fromHex)).toBe(isOne)
})

test('a long hexadecimal id is kept with all of its digits', () => {
  expect([keptId('1a', true), keptId('c7f5b2d1e0a9375', true)]).toEqual([
    '26',
    '900538699833054069',
  ])
})

test('the form of an inspection may come as text alone, or broken', () => {
  const form = [{ MainItems: [] }]
  const read = (Content: string) => toOrder({ Id: 7, TicketType: 6, Content }).InspectionContent
  expect([read(JSON.stringify(form)), read('{'), read('null')]).toEqual([form, [], []])
})

test('one null among its records does not cost the whole order', () => {
  const gaps = { Assets: [null], Executors: [null, { UserId: 5 }], Documents: [null, { Size: 3 }] }
  const Logs = [null, { Id: 1, Pictures: [null] }]
  const SubItems = [null, { Result: true }, { Pictures: [null] }]
  const MainItems = [null, { Id: 2, SubItems }]
  const record = { ...gaps, Logs, TicketType: 6, InspectionContent: [{ MainItems }] }
  expect(toOrder(record as never)).toMatchObject({
    Assets: [],
    Executors: [{ UserId: 5 }],
    Documents: [],
    Logs: [{ Id: 1, Pictures: [] }],
    InspectionContent: [{ MainItems: [{ Id: 2, SubItems: [{ Result: true }, { Pictures: [] }] }] }],
  })
})
