import { holds } from './holds'

const KINDS = { numbers: ['Result'], without: ['UpdateTime'], pictureKey: 'PictureId' }

test.each<[string, unknown, unknown, boolean]>([
  ['it may hold more', { Name: 'AH4', Id: 7 }, { Name: 'AH4' }, true],
  [
    'a field that users fill in and that is not there',
    { Name: 'AH4' },
    { Name: 'AH4', Note: 'x' },
    false,
  ],
  ['a measured value', { Result: '25' }, { Result: '25.0' }, true],
  ['a serial number', { Code: '7' }, { Code: '007' }, false],
  ['a number that comes as a text', { Level: '3.0' }, { Level: 3 }, true],
  ['nothing is not 0', { Result: null }, { Result: 0 }, false],
  ['an empty text and an empty list', { Note: null, Tags: null }, { Note: '', Tags: [] }, true],
  ['blanks at the ends', { Note: 'done' }, { Note: ' done\n' }, true],
  ['one entry less', { Steps: ['a'] }, { Steps: ['a', 'b'] }, false],
  [
    'a picture by its key',
    { P: [{ PictureId: 'k' }] },
    { P: [{ PictureId: 'k', uri: 'f' }] },
    true,
  ],
  ['what the service writes itself', { UpdateTime: '2' }, { UpdateTime: '1' }, true],
])('%s', (_, held, sent, expected) => expect(holds(held, sent, KINDS)).toBe(expected))
