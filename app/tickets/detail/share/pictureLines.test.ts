import { layOut, MARGIN, PICTURE_WIDTH } from './pictureLines'

test('a long text goes on below, beside its value, and within the margins', () => {
  const { lines, height } = layOut([
    { text: '巡', as: 'title' },
    { text: '馈'.repeat(40), value: '正常' },
    { text: 'one\ntwo' },
  ])
  expect(lines.map(({ text }) => text.length)).toEqual([1, 19, 19, 2, 3, 3])
  expect(lines.map(({ value }) => value)).toEqual([undefined, '正常', ...Array(4).fill(undefined)])
  expect(19 * 13).toBeLessThan(PICTURE_WIDTH - 2 * MARGIN)
  const feet = lines.map(({ y }) => y)
  expect(feet).toEqual([...feet].sort((one, other) => one - other))
  expect(height).toBeGreaterThan(feet.at(-1)!)
})
