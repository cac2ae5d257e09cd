import { compressPictures } from './compressPictures'

jest.mock('./smallerPicture', () => ({
  smallerPicture: async (address: string) => {
    if (address === 'broken') throw new Error('No picture can be read there.')
    return `small ${address}`
  },
}))

test('only photos of the library get a smaller copy, and one that cannot be read goes whole', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  const pictures = [
    { uri: 'a', filename: 'a.jpg', type: 'photo' },
    { uri: 'broken', filename: 'b.jpg', type: 'photo' },
    { uri: 'c', filename: 'c.mp4', type: 'video' },
    { uri: 'd', filename: 'd.jpg', isStatic: true },
  ]
  const [first, ...others] = pictures
  expect(await compressPictures(pictures)).toEqual([{ ...first, uri: 'small a' }, ...others])
  warn.mockRestore()
})
