/*
 * Runs the login screen on real slices, with the HTTP call mocked so that a test answers each
 * request by hand. Entry shows the login only while nobody is logged in, so a successful answer
 * removes the form. OverlayHost stands beside Entry and not inside it, which lets a dialog outlive
 * the form. The usual order is show, type, press submit, wait for the request, then answer;
 * answering earlier would reach no request of this try.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto'
import { Provider, useSelector } from 'react-redux'
import { testReply } from '@/app/core/net/testReply'
import { secureStore } from '@/app/core/session/secureStore'
import { selectHasLogin, userSlice } from '@/app/core/session/userSlice'
import { OverlayHost } from '@/app/ui/dialogs/OverlayHost'
import { SceneContext } from '@/app/ui/scene/scene'
import { http } from '@/platform/http'
import { settings } from '@/platform/settings'
import { LoginContainer } from './LoginContainer'
import { loginSlice } from './loginSlice'
import { scene, sceneProps, storeWith } from './renderForUser'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))
// Jest lifts this call above the imports, so the factory loads node:crypto itself instead of using
// an imported name.
jest.mock('@/platform/random', () => ({
  randomBytes: (count: number) => jest.requireActual('node:crypto').randomBytes(count),
}))

/**
 * The test keeps the private half of its own key pair and can therefore read what the form
 * encrypts. The public half goes into the settings as base64 of its DER bytes, and with no entries
 * defaultKey is the one key in the table.
 */
const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
const key = publicKey.export({ type: 'spki', format: 'der' }).toString('base64')
Object.assign(settings.passwordKeyTable, { defaultKey: key, entries: [] })

const service = jest.mocked(http)
/**
 * Answers the latest request. Each call of the HTTP mock replaces it, so a test that needs an
 * earlier one must keep its own reference.
 */
let answer: (body: object) => Promise<void>

/** Whoever is logged in no longer sees the login. */
function Entry() {
  if (useSelector(selectHasLogin)) return null
  return (
    <SceneContext value={scene}>
      <LoginContainer {...sceneProps} />
    </SceneContext>
  )
}

function show() {
  const store = storeWith({ user: userSlice, login: loginSlice })
  render(
    <Provider store={store}>
      <Entry />
      <OverlayHost />
    </Provider>,
  )
  return store
}

function type(userName: string, password: string) {
  fireEvent.changeText(screen.getByTestId('login.user'), userName)
  fireEvent.changeText(screen.getByTestId('login.password'), password)
}
const press = (id: string) => fireEvent.press(screen.getByTestId(id))

beforeEach(() => {
  jest.clearAllMocks()
  service.mockImplementation(
    () =>
      new Promise(resolve => {
        // Resolving inside act lets the updates that follow the answer finish before the test
        // looks at the screen.
        answer = body => act(async () => resolve(testReply(body)))
      }),
  )
})

test('nobody logs in without consent; a wrong password is told at its field', async () => {
  show()
  await screen.findByTestId('login.consentDialog')
  press('login.reject')
  type(' chen.jie ', ' Ampere#2025 ')
  press('login.submit')
  expect(screen.getByTestId('login.consentDialog')).toBeVisible()
  press('login.agree')
  expect(screen.getByRole('checkbox')).toBeChecked()
  expect(await secureStore.privacyState()).toBe(true)
  // Agreeing in the dialog ticks the box and is remembered, but it sends nothing; the user has to
  // submit again.
  expect(service).not.toHaveBeenCalled()
  const words = screen.getByText('Checking this box indicates that you agree')
  fireEvent.press(words)
  expect(screen.getByRole('checkbox')).not.toBeChecked()
  // The first press on the words took the tick away. This one brings it back, or the submit below
  // would open the dialog again.
  fireEvent.press(words)

  press('login.submit')
  // The button and the return key both ask for a login before any answer has come. One request and
  // one spinner must be the result.
  fireEvent(screen.getByTestId('login.password'), 'submitEditing')
  await waitFor(() => expect(service).toHaveBeenCalledTimes(1))
  expect(scene.showSpinner).toHaveBeenCalledTimes(1)
  expect(scene.hideHud).not.toHaveBeenCalled()
  const { userName, password } = JSON.parse(service.mock.lastCall![0].body!)
  // Without padding the raw block comes back, filler included, and the password is what follows
  // its last zero byte. The blanks typed around both values must be gone by then.
  const sent = { key: privateKey, padding: constants.RSA_NO_PADDING }
  const block = privateDecrypt(sent, Buffer.from(password, 'base64')).toString('latin1')
  expect([userName, block.split('\0').at(-1)]).toEqual(['chen.jie', 'Ampere#2025'])

  await answer({ Error: '25510032' })
  expect(screen.getByTestId('login.hint')).toHaveTextContent('Wrong Username Or Password')
  expect(scene.hideHud).toHaveBeenCalledTimes(1)
  // Typing after a refusal must take the hint away without waiting for another try.
  type('chen.jie', 'Ampere#2026')
  expect(screen.queryByTestId('login.hint')).toBeNull()
})

test('a silent line gives the form back, and a late answer counts for the last try alone', async () => {
  // The fake clock has to be in place before a try sets its timers, or advancing it would not
  // reach them.
  jest.useFakeTimers()
  await secureStore.agreePrivacy()
  const store = show()
  await waitFor(() => expect(screen.getByRole('checkbox')).toBeChecked())
  const submit = async (userName: string) => {
    // This forgets the calls but keeps the implementation, so the count of one below means this
    // try alone.
    service.mockClear()
    type(userName, 'Ampere#2025')
    press('login.submit')
    await waitFor(() => expect(service).toHaveBeenCalledTimes(1))
    // That the line is slow is reported with a request of its own.
    const answerThis = answer
    // After 20 seconds without an answer the form must be free again, although the request is
    // still open.
    await act(async () => void jest.advanceTimersByTime(20_000))
    expect(scene.hideHud).toHaveBeenCalledTimes(1)
    fireEvent.press(screen.getByText('Done'))
    jest.mocked(scene.hideHud).mockClear()
    return answerThis
  }
  const answerFirst = await submit('chen.jie')
  const answerLast = await submit('wu.admin')
  // This answer belongs to the try that was given up, so Id 7 must not be logged in. The next one
  // belongs to the last try, and Id 8 is.
  await answerFirst({ Result: { Id: 7, Token: 'session' }, Error: '0' })
  expect(store.getState().user.user).toBeNull()
  await answerLast({ Result: { Id: 8, Token: 'session' }, Error: '0' })
  expect(store.getState().user.user).toMatchObject({ Id: 8 })
  jest.useRealTimers()
})

describe('a password that is too weak is told above the screen that follows', () => {
  async function enter() {
    await secureStore.agreePrivacy()
    const store = show()
    // The stored consent is read asynchronously. A submit before the tick appears would open the
    // dialog and send nothing.
    await waitFor(() => expect(screen.getByRole('checkbox')).toBeChecked())
    type('ma.old', 'ma123456')
    press('login.submit')
    await waitFor(() => expect(service).toHaveBeenCalledTimes(1))
    await answer({ Result: { Id: 7, Token: 'session' }, Error: '0' })
    expect(screen.queryByTestId('login.user')).toBeNull()
    return store
  }

  test('who will change it works on, and learns how', async () => {
    const store = await enter()
    fireEvent.press(screen.getByText('修改密码'))
    expect(screen.getByText(/400.000.0000/)).toBeVisible()
    expect(store.getState().user.hasLogin).toBe(true)
  })

  test('who won’t is logged out', async () => {
    const store = await enter()
    fireEvent.press(screen.getByText('取消'))
    // The second request comes from logging out. The user already counts as logged out before it
    // is answered.
    await waitFor(() => expect(service).toHaveBeenCalledTimes(2))
    expect(store.getState().user.hasLogin).toBe(false)
    await answer({ Result: true })
  })
})
