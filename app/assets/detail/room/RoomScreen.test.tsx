/*
 * Runs the room screen against a test store in which the tests themselves answer or fail each
 * request. Both tests load a second room into that store to prove that a screen keeps to its own
 * room. The second one also follows an edit from the pressed row through a wrong entry, a failed
 * save and a saved value.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { loadRoomDetail, saveRoomEnv } from '@/app/assets/data/actions/roomActions'
import {
  EnvironmentEditor,
  type EnvironmentInputs,
} from '@/app/assets/detail/environment/EnvironmentEditor'
import { privilege } from '@/app/core/session/privilege'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import type { Navigation, SceneProps } from '@/app/ui/scene/scene'
import { RoomScreen } from './RoomScreen'

/**
 * The temperature of 23.5 is expected on the screen as 24℃, so the row rounds to whole degrees.
 */
const AIR = { IndoorTemperature: 23.5, IndoorHumidity: 40, IndoorDustDegree: null }
const ROOM = { EnvData: AIR, IsLogbook: 1 }

test('a room shows nothing of another one, which a notice has opened above it', () => {
  privilege.setPrivilegeCodes({ customer_display: ['2176'] })
  const { answer, ask } = renderWithStore(props => (
    <RoomScreen {...props} node={{ Id: 1, Name: 'Room 1' }} />
  ))
  act(() => answer(loadRoomDetail(1), ROOM))
  expect(screen.getByText('24℃')).toBeVisible()
  expect(screen.getByTestId('assets.menu')).toBeVisible()

  // Room 2 now takes its turn in the same store, while the screen below still has the node of room
  // 1.
  ask(loadRoomDetail(2))
  act(() => answer(loadRoomDetail(2), { ...ROOM, EnvData: { IndoorTemperature: 31 } }))
  expect(screen.queryByText('31℃')).toBeNull()
  expect(screen.queryByTestId('assets.menu')).toBeNull()
})

/** Draws the editor in the room's place when a row has opened it. */
function RoomAndEditor(props: SceneProps) {
  const [inputs, open] = useState<EnvironmentInputs>()
  if (inputs) return <EnvironmentEditor {...props} {...inputs} />
  // Only the passed props are kept. The pushed component is ignored, and the editor imported above
  // is drawn with them instead.
  const push: Navigation['push'] = (_, { passProps }) => open(passProps as EnvironmentInputs)
  return <RoomScreen {...props} navigation={{ ...props.navigation, push }} node={{ Id: 1 }} />
}

test('an edit keeps the other values as they were measured, and closes once it is saved', async () => {
  privilege.setPrivilegeCodes({ customer_display: ['2105'] })
  const { answer, fail, ask, scene } = renderWithStore(props => <RoomAndEditor {...props} />)
  act(() => answer(loadRoomDetail(1), ROOM))
  fireEvent.press(screen.getByTestId('assets.row.humidity'))
  const save = (text: string) => {
    fireEvent.changeText(screen.getByTestId('assets.value'), text)
    fireEvent.press(screen.getByText('完成'))
  }
  // Text that is no number is answered with a message on the editor, which stays open for the next
  // attempt.
  save('wet')
  screen.getByText('仅支持数字')

  save('55')
  // Somebody else has entered another value meanwhile.
  const news = { ...AIR, IndoorDustDegree: 0.2 }
  // Saving reads the room again first, and the request is built on that answer: the dust value of
  // 0.2 goes along although the editor was opened when it was null. The typed humidity is sent as
  // the text '55'.
  await act(async () => answer(loadRoomDetail(1), { EnvData: news }))
  const saved = saveRoomEnv({ ...news, IndoorHumidity: '55', RoomId: 1 })
  await act(async () => fail(saved))
  expect(scene.navigation.pop).not.toHaveBeenCalled()

  // A notice has opened another room meanwhile.
  ask(loadRoomDetail(2))
  // The store has moved on to room 2, yet the save below must still send the values and the id of
  // room 1.
  act(() => answer(loadRoomDetail(2), { EnvData: { IndoorTemperature: 31 } }))
  save('55')
  await act(async () => answer(loadRoomDetail(1), { EnvData: news }))
  await act(async () => answer(saved, { ...news, IndoorHumidity: 55 }))
  expect(scene.navigation.pop).toHaveBeenCalled()
})
