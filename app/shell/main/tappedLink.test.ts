import { watchLinks } from '@/platform/links'
import { startLinks, takeLinks } from './tappedLink'

jest.mock('@/platform/links', () => ({ watchLinks: jest.fn() }))

test('a link that is tapped during the login waits for the main frame, which opens it once', () => {
  startLinks()
  const tap = jest.mocked(watchLinks).mock.calls[0]![0]
  const open = jest.fn()
  tap('amperio://open?id=15')
  takeLinks(open)()
  const end = takeLinks(open)
  tap('amperio://open?id=16')
  end()
  tap('amperio://open?id=17')
  expect(open.mock.calls).toEqual([['amperio://open?id=15'], ['amperio://open?id=16']])
})
