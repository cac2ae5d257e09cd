import { act, renderHook } from '@testing-library/react-native'
import { answerAlert, openAlerts } from '@/app/ui/dialogs/modalAlert'
import { SceneContext } from './scene'
import { testScene } from './testScene'
import { useLeaveQuestion } from './useLeaveQuestion'

test('the question goes once everything is saved, and with its screen', () => {
  const scene = testScene()
  const { result, rerender, unmount } = renderHook(
    ({ isUnsaved }: { isUnsaved: boolean }) => useLeaveQuestion(isUnsaved),
    {
      initialProps: { isUnsaved: true },
      wrapper: ({ children }) => <SceneContext value={scene}>{children}</SceneContext>,
    },
  )
  const press = () => act(() => result.current())
  press()
  press()
  expect(openAlerts.get()).toHaveLength(1)
  rerender({ isUnsaved: false })
  expect(openAlerts.get()).toEqual([])

  rerender({ isUnsaved: true })
  press()
  const { id } = openAlerts.get()[0]!
  unmount()
  act(() => answerAlert(id, 1))
  expect(scene.navigation.pop).not.toHaveBeenCalled()
})
