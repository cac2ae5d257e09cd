import { act, renderHook } from '@testing-library/react-native'
import { SceneContext } from './scene'
import { testScene } from './testScene'
import { useSaveAndClose } from './useSaveAndClose'

test('a tap on the screen that is closing does not save once more; after a failure, one does', async () => {
  const scene = testScene()
  const { result } = renderHook(useSaveAndClose, {
    wrapper: ({ children }) => <SceneContext value={scene}>{children}</SceneContext>,
  })
  const save = jest.fn(async () => true).mockResolvedValueOnce(false)
  const tap = () => act(() => result.current(save))

  await tap()
  expect(scene.navigation.pop).not.toHaveBeenCalled()
  await tap()
  await tap()
  expect(save).toHaveBeenCalledTimes(2)
  expect(scene.navigation.pop).toHaveBeenCalledTimes(1)
})
