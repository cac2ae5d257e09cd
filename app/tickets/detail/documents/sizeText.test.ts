import { sizeText } from './sizeText'

test.each([
  [0, '0bytes'],
  [1024, '1024bytes'],
  [1025, '1KB'],
  [1536, '2KB'],
  [2 ** 20, '1024KB'],
  [2 ** 20 + 1, '1MB'],
  [5 * 2 ** 40, '5120GB'],
])('%s bytes', (bytes, text) => {
  expect(sizeText(bytes)).toBe(text)
})
