import { act, fireEvent, screen } from '@testing-library/react-native'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { EntryEditor } from './EntryEditor'

const PHOTO = { PictureId: 'a', FileName: 'door.jpg' }
const entry = { text: 'Dry', pictures: [PHOTO] }

async function open(props: { readonly lock?: string } = {}) {
  const save = jest.fn(async () => true)
  const { scene } = renderWithStore(
    screenProps => (
      <EntryEditor
        {...screenProps}
        title="Log"
        placeholder=""
        entry={entry}
        draftName="log 7"
        album={{ store: async picture => picture, max: 9 }}
        objection={({ text }) => (text ? undefined : 'Nothing there')}
        save={save}
        {...props}
      />
    ),
    { user: { Id: 1 } },
  )
  await screen.findByTestId('entry.text')
  return { save, pop: scene.navigation.pop }
}
const press = (what: string) => fireEvent.press(screen.getByTestId(what))
const text = () => screen.getByTestId('entry.text').props.value

test('what was typed outlives the app, until it is saved or given up', async () => {
  await open()
  fireEvent.changeText(screen.getByTestId('entry.text'), 'Wet')
  screen.unmount()

  const again = await open()
  expect(text()).toBe('Wet')
  press('toolbar.nav')
  press('dialogs.button.1')
  expect(again.pop).toHaveBeenCalledTimes(1)
  screen.unmount()

  const { save, pop } = await open()
  expect(text()).toBe('Dry')
  fireEvent.changeText(screen.getByTestId('entry.text'), '')
  press('entry.save')
  expect(screen.getByText('Nothing there')).toBeVisible()
  press('dialogs.button.0')
  fireEvent.changeText(screen.getByTestId('entry.text'), 'Damp')
  await act(async () => press('entry.save'))
  // The record itself: the service's own fields stay in it.
  expect(save).toHaveBeenCalledWith({ text: 'Damp', pictures: [PHOTO] })
  expect(pop).toHaveBeenCalledTimes(1)
})

test('an entry that can only be read says why when a picture is to be removed', async () => {
  await open({ lock: 'Only its author' })
  expect(screen.queryByTestId('entry.save')).toBeNull()
  fireEvent(screen.getByRole('button', { name: 'door.jpg' }), 'longPress')
  expect(screen.getByText('Only its author')).toBeVisible()
})
