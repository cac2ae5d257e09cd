/*
 * Tests the page on which a server is entered, tried and taken. The login reducer and the host
 * functions are real, while the HTTP call and the alert are mocked, so a test can compare the
 * request, the store and the hosts in use. The hosts live outside the store and outlast a test,
 * which is why they are set back before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'
import { currentHost, getBaseUri, setImageHost } from '@/app/core/common/hosts'
import { testReply } from '@/app/core/net/testReply'
import { SceneContext } from '@/app/ui/scene/scene'
import { testScene } from '@/app/ui/scene/testScene'
import { systemAlert } from '@/platform/alerts'
import { http, type HttpReply } from '@/platform/http'
import { HostConfigView } from './HostConfigView'
import { loginSlice, type LoginState } from './loginSlice'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
jest.mock('@/platform/alerts', () => ({ systemAlert: jest.fn() }))

const USED = 'https://cloud.example'
const OTHER = 'http://192.168.1.10:8080'

const scene = testScene()
const { navigation } = scene
const service = jest.mocked(http)
/**
 * Both are read, so that a change that reaches just one of them fails the comparison.
 */
const hostsInUse = () => [currentHost(), getBaseUri()]

function show() {
  const store = createStore((state: LoginState | undefined, action: { type: string }) =>
    loginSlice.reducer(state, action),
  )
  render(
    <Provider store={store}>
      <SceneContext value={scene}>
        <HostConfigView navigation={navigation} route={{ id: 'host_config' }} host={USED} />
      </SceneContext>
    </Provider>,
  )
  return store
}

/**
 * The async act lets the promise steps behind the press run before the test goes on. A reply that
 * is still pending stays pending.
 */
async function save(host: string) {
  fireEvent.changeText(screen.getByTestId('host.input'), host)
  await act(async () => void fireEvent.press(screen.getByTestId('host.done')))
}

beforeEach(() => {
  jest.clearAllMocks()
  setImageHost(USED)
})

test('a server that answers is used from now on, without the blanks around it', async () => {
  service.mockResolvedValue(testReply(''))
  const store = show()
  await save(` ${OTHER} `)
  expect(service).toHaveBeenCalledWith({ url: `${OTHER}/healthz`, method: 'post' })
  expect(store.getState().password.host).toBe(OTHER)
  expect(hostsInUse()).toEqual([OTHER, OTHER])
  expect(navigation.pop).toHaveBeenCalledTimes(1)
})

// The last column counts the expected requests: a malformed address is refused before anything is
// sent, the other two after one request. The row with 204 shows that an answer alone is not
// enough.
test.each<[string, string, () => void, number]>([
  ['a "/" at the end', `${OTHER}/`, () => {}, 0],
  ['no address', 'cloud', () => {}, 0],
  ['another status', OTHER, () => service.mockResolvedValue(testReply('', 204)), 1],
  ['no answer', OTHER, () => service.mockRejectedValue(new Error('Network request failed')), 1],
])('%s: refused, and the former server stays in use', async (_, host, prepare, requests) => {
  prepare()
  const store = show()
  await save(host)
  expect(service).toHaveBeenCalledTimes(requests)
  expect(systemAlert).toHaveBeenCalledTimes(1)
  expect(scene.hideHud).toHaveBeenCalledTimes(1)
  expect(navigation.pop).not.toHaveBeenCalled()
  // The refused text stays in the field, ready to be corrected.
  expect(screen.getByTestId('host.input').props.value).toBe(host)
  expect(store.getState().password.host).toBe('')
  expect(hostsInUse()).toEqual([USED, USED])
})

test('whoever leaves during the check keeps the former server, however it ends', async () => {
  // The promise below puts its resolve function in here at once, so the test decides when the
  // server answers.
  let answer = (_: HttpReply) => {}
  service.mockReturnValue(new Promise(resolve => (answer = resolve)))
  const store = show()
  await save(OTHER)
  screen.unmount()
  expect(hostsInUse()).toEqual([USED, USED])
  await act(async () => answer(testReply('')))
  expect(hostsInUse()).toEqual([USED, USED])
  expect(store.getState().password.host).toBe('')
  expect(systemAlert).not.toHaveBeenCalled()
})
