import { act, fireEvent, screen } from '@testing-library/react-native'
import { deleteImages } from '@/app/assets/data/actions/imageActions'
import { saveLog } from '@/app/assets/data/actions/nodeActions'
import type { FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import { defaultFetch } from '@/app/core/net/networkClient'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { AssetLogEdit } from './AssetLogEdit'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

const Pictures = [{ PictureId: 'a' }, { PictureId: 'b' }]
const log: FieldLog = { Id: 5, HierarchyId: 7, Content: 'Loose', CreateUserName: 'Li', Pictures }

async function open(RealName: string) {
  privilege.setPrivilegeCodes({ customer_display: ['2105'] })
  jest.mocked(defaultFetch).mockResolvedValue([])
  const run = renderWithStore(props => <AssetLogEdit {...props} hierarchyId={7} log={log} />, {
    user: { Id: 1, RealName },
  })
  await screen.findByTestId('note.text')
  return run
}

test('a stored picture stays at the service until the log no longer shows it', async () => {
  const { answer, waiting, scene } = await open('Li')
  fireEvent(screen.getByTestId('pictures.tile.1'), 'longPress')
  fireEvent.press(screen.getByText('Delete'))
  expect(waiting()).toEqual([])

  await act(async () => fireEvent.press(screen.getByTestId('note.save')))
  const left = [{ PictureId: 'b', ScenePictureId: 'b', HierarchyId: 7, SceneLogId: 5 }]
  const sent = { ...log, Pictures: left, ScenePictures: left }
  await act(async () => answer(saveLog(sent, false), true))
  await act(async () => answer(deleteImages(['a']), true))
  expect(waiting()).toEqual([])
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
})

test('another’s log can only be read', async () => {
  await open('Wu')
  expect(screen.getByRole('header')).toHaveTextContent('Li')
  expect(screen.queryByTestId('note.save')).toBeNull()
  fireEvent(screen.getByTestId('pictures.tile.1'), 'longPress')
  expect(screen.getByText('仅创建者可以编辑这一日志')).toBeVisible()
})
