import { isFileName, isLocalFile } from './storageKeys'

test.each<[unknown, boolean]>([
  ['file:///a.jpg', true],
  ['ph://7F/L0', true],
  ['content://media/1', true],
  ['/data/a.jpg', true],
  ['blob:https://host.example/7', true],
  ['https://host.example/a.jpg', false],
  ['image-ticket-log-7', false],
  ['', false],
  [7, false],
])('%p is a file of this phone: %p', (value, isLocal) => {
  expect(isLocalFile(value)).toBe(isLocal)
})

test('a name that leads out of its folder is no file name', () => {
  const names = ['', '.', '..', '../session', 'a/b', '..\\a', 'a..b', '.a', 'logbook-image-1']
  expect(names.filter(isFileName)).toEqual(['a..b', '.a', 'logbook-image-1'])
})
