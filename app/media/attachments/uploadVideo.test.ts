import { uploadForm } from '@/platform/upload'
import { uploadVideo } from './uploadVideo'

jest.mock('@/platform/upload')

const FILE = { key: 'k.mp4', uri: 'file:///trip.mp4', name: 'trip.mp4' }

test.each([
  ['stored', async () => ({ status: 200, text: '{}' }), 'done'],
  ['refused', async () => ({ status: 413, text: '{}' }), 'failed'],
  ['answered with nothing', async () => ({ status: 200, text: '' }), 'failed'],
  ['lost on the way', () => Promise.reject(new Error('The connection was lost.')), 'failed'],
])('an attachment that is %s ends in one callback', async (_, answer, expected) => {
  jest.spyOn(console, 'warn').mockImplementation()
  const [ends, texts]: string[][] = [[], []]
  jest.mocked(uploadForm).mockImplementationOnce(upload => {
    for (const sent of [0, 496, 1000]) upload.onProgress?.(sent, 1000)
    return answer()
  })
  await uploadVideo(
    FILE,
    () => ends!.push('done'),
    () => ends!.push('failed'),
    text => texts!.push(text),
  )
  expect(ends).toEqual([expected])
  expect(texts).toEqual(['0%', '50%', '99%'])
})
