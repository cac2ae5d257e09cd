import { compressPictures } from './compressPictures'

jest.mock('./smallerPicture', () => ({
  smallerPicture: async (address: string) => {
    if (address === 'broken') throw new Error('No picture can be read there.')
    return `small ${address}`
  },
}))

test('photos of the library get a smaller copy, named as what it is; a broken one goes whole', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {})
  const pictures = [
    { uri: 'a', filename: 'Cell 4.2.heic', type: 'photo' },
    { uri: 'broken', filename: 'b.webp', type: 'photo' },
    { uri: 'c', filename: 'c.mp4', type: 'video' },
    { uri: 'd', filename: 'd.jpg', isStatic: true as const },
  ]
  const [first, ...others] = pictures
  const copy = { ...first, uri: 'small a', filename: 'Cell 4.2.jpg' }
  expect(await compressPictures(pictures)).toEqual([copy, ...others])
  warn.mockRestore()
})
