import { act, fireEvent, screen } from '@testing-library/react-native'
import { keptDraft } from '@/app/core/session/keptDrafts'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { ofEntry } from '@/app/media/pictures/ticketPicture'
import { NoteEditor, type NoteInputs, type Saving } from './NoteEditor'

const PHOTO = { PictureId: 'a', FileName: 'door.jpg' }
const note = { content: 'Dry', pictures: [ofEntry(PHOTO)] }

async function open(props: Pick<Partial<NoteInputs>, 'lock' | 'save'> = {}) {
  const save = jest.fn(async (_note: unknown) => true)
  const { scene } = renderWithStore(
    screenProps => (
      <NoteEditor
        {...screenProps}
        title="Log"
        note={note}
        draftName="log 7"
        store={async picture => picture}
        objection={({ content }) => (content ? undefined : 'Nothing there')}
        save={save}
        {...props}
      />
    ),
    { user: { Id: 1 } },
  )
  await screen.findByTestId('note.text')
  return { save, pop: scene.navigation.pop }
}
const press = (what: string) => fireEvent.press(screen.getByTestId(what))
const text = () => screen.getByTestId('note.text').props.value

test('what was typed outlives the app, until it is saved or given up', async () => {
  await open()
  fireEvent.changeText(screen.getByTestId('note.text'), 'Wet')
  screen.unmount()

  const again = await open()
  expect(text()).toBe('Wet')
  press('toolbar.nav')
  press('dialogs.button.1')
  expect(again.pop).toHaveBeenCalledTimes(1)
  screen.unmount()

  const { save, pop } = await open()
  expect(text()).toBe('Dry')
  fireEvent.changeText(screen.getByTestId('note.text'), '')
  press('note.save')
  expect(screen.getByText('Nothing there')).toBeVisible()
  press('dialogs.button.0')
  fireEvent.changeText(screen.getByTestId('note.text'), 'Damp')
  await act(async () => press('note.save'))
  // The record itself: the service's own fields stay in it.
  expect(save.mock.lastCall![0]).toEqual({ content: 'Damp', pictures: note.pictures })
  expect(pop).toHaveBeenCalledTimes(1)
})

test('a draft as earlier versions kept it comes back; reading another note leaves it alone', async () => {
  await keptDraft('1', 'log 7').keep({ text: 'Wet', pictures: [PHOTO] })
  await open({ lock: 'Only its author' })
  expect(screen.queryByTestId('note.save')).toBeNull()
  fireEvent(screen.getByRole('button', { name: 'door.jpg' }), 'longPress')
  expect(screen.getByText('Only its author')).toBeVisible()
  screen.unmount()

  const { save } = await open()
  expect(text()).toBe('Wet')
  await act(async () => press('note.save'))
  expect(save.mock.lastCall![0]).toEqual({ content: 'Wet', pictures: [ofEntry(PHOTO)] })
})

test('what was sent is recognised at the next try, also after the end of the app', async () => {
  const before = ['1', '2']
  const tries: Awaited<ReturnType<Saving['firstTry']>>[] = []
  const askIds = jest.fn(async () => before)
  const save: NoteInputs['save'] = async (_, { firstTry }) => {
    tries.push(await firstTry(askIds))
    return false
  }
  await open({ save })
  fireEvent.changeText(screen.getByTestId('note.text'), 'Wet')
  await act(async () => press('note.save'))
  await act(async () => press('note.save'))
  expect(tries).toEqual([{ ...tries[0], before, isResumed: false }, tries[0]])
  expect(askIds).toHaveBeenCalledTimes(1)
  screen.unmount()

  const firstTry = { work: 'of an earlier run', before }
  await keptDraft('1', 'log 7').keep({ ...note, content: 'Wet', firstTry })
  await open({ save })
  await act(async () => press('note.save'))
  expect(tries[2]).toEqual({ ...firstTry, isResumed: true })
  expect(askIds).toHaveBeenCalledTimes(1)
  screen.unmount()

  // The phone has queued it: the app may end before the answer comes.
  const isUnderWay = new Promise<boolean>(() => {})
  await open({ save: (_, { noteQueued }) => (noteQueued(), isUnderWay) })
  await act(async () => press('note.save'))
  screen.unmount()
  await open()
  expect(text()).toBe('Dry')
})
