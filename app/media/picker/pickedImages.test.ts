import { reportedName } from '@/platform/files'
import { toggle, withReportedNames, type PickedImage } from './pickedImages'
import { videoLength } from './videoLength'


jest.spyOn(console, 'warn').mockImplementation(() => {})

const images = (uris: string): readonly PickedImage[] =>
  [...uris].map(uri => ({ uri, filename: `${uri}.jpg` }))

test.each([
  ['ticks in the order of the taps', 'ba', 'c', 'bac'],
  ['takes a tick away', 'bac', 'a', 'bc'],
  ['ticks no more than allowed', 'bac', 'd', 'bac'],
])('%s', (_, before, tapped, after) => {
  expect(toggle(images(before), images(tapped)[0]!, 3)).toEqual(images(after))
})

test('the names are those that the system reports: of all photos, or of none', async () => {
  const chosen = [
    { uri: 'content://media/7', filename: '', width: 40 },
    { uri: 'content://media/8', filename: 'old.jpg' },
  ]
  const renamed = [
    { ...chosen[0], filename: '7' },
    { ...chosen[1], filename: '8' },
  ]
  expect(await withReportedNames(chosen)).toEqual(renamed)
  jest.mocked(reportedName).mockRejectedValueOnce(new Error('It is gone.'))
  expect(await withReportedNames(chosen)).toEqual(chosen)
})

test.each([
  [65, '1:05'],
  [10.9, '0:10'],
  [754, '12:34'],
])('a video of %d seconds says %s', (seconds, text) => {
  expect(videoLength(seconds)).toBe(text)
})
