/*
 * Pins down that links land at the odd indexes, which is why a text that starts with one gets an
 * empty first part.
 */
import { splitAtLinks } from './links'

test.each([
  ['no link', ['no link']],
  ['见https://a-b.cn/x?y=1。请核实', ['见', 'https://a-b.cn/x?y=1', '。请核实']],
  ['http://a.cn/x#top', ['', 'http://a.cn/x', '#top']],
])('"%s" is cut at its links', (text, parts) => {
  expect(splitAtLinks(text)).toEqual(parts)
})
