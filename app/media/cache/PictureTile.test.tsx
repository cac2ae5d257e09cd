import { act, render, screen } from '@testing-library/react-native'
import { Image } from 'react-native'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { downloadFile, pathIn } from '@/platform/files'
import { PictureTile } from './PictureTile'
import { goOnline } from './testOnline'

beforeAll(goOnline)

function looks(): string {
  if (screen.UNSAFE_queryByType(LoadingView)) return 'spinner'
  return screen.UNSAFE_getByType(Image).props.source.uri
}

const FALLBACK = 'file:///building.png'

test.each([
  ['never', 200, [FALLBACK, 'picture']],
  ['never', 404, [FALLBACK, FALLBACK]],
  ['untilRefused', 200, ['spinner', 'picture']],
  ['untilRefused', 404, ['spinner', FALLBACK]],
  ['always', 404, ['spinner', 'spinner']],
  ['untilRefused', 'no key', [FALLBACK, FALLBACK]],
] as const)(
  'with a spinner "%s" and the answer %s it shows %j',
  async (spinner, status, expected) => {
    const key = status === 'no key' ? '' : `${spinner}-${status}`
    if (status === 404) jest.mocked(downloadFile).mockResolvedValueOnce(status)
    const tile = { imageKey: key, width: 80, height: 80, fallback: { uri: FALLBACK }, spinner }
    render(<PictureTile {...tile} />)
    const before = looks()
    await act(() => new Promise(resolve => setTimeout(resolve)))
    const after = looks() === pathIn('media', key) ? 'picture' : looks()
    expect([before, after]).toEqual(expected)
  },
)
