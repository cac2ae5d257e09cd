/*
 * Runs the whole viewer over a small redux store and checks what the user sees: the count in the
 * title, the caption, the delete action and the page after a swipe. `open` renders it, `shown`
 * reads title and caption as one string, and `remove` presses the delete button. Types other than
 * "feedbackLogPhoto" don't read the store, so those tests pass `arrPhotos` where they need photos.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Image } from 'react-native'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'
import { privilege } from '@/app/core/session/privilege'
import { testNavigation } from '@/app/ui/scene/testScene'
import type { DraftState } from './draftPhotos'
import { PhotoPreview } from './PhotoPreview'
import type { PhotoRecord } from './photos'
import { touch } from './testTouches'

const PICTURES = { held: (key: string) => `file:///${key}.jpg`, load: async () => null }
/**
 * Four records but three photos: the viewer leaves out "report.pdf", while records without a file
 * name count as pictures.
 */
const THREE: readonly PhotoRecord[] = [
  { PictureId: 'a', Content: 'Door' },
  { PictureId: 'report', FileName: 'report.pdf' },
  { PictureId: 'b', Content: 'Hinge', FileName: 'IMG_2.JPG' },
  { PictureId: 'c', Content: 'Lock', uri: 'file:///picked.jpg' },
]

type Options = Omit<Parameters<typeof PhotoPreview>[0], 'navigation' | 'route'>

/** The viewer over a draft of the store, whose editor removes what the viewer hands it. */
function open(options: Options, photos = THREE) {
  // The default state is the draft itself; redux asks for it once when the store is created.
  const store = createStore((state: DraftState = { feedBack: { Pictures: photos } }, action) => {
    if (action.type !== 'delete') return state
    const { photo } = action as unknown as { readonly photo: PhotoRecord }
    // Compares by identity, which works because the viewer hands back the record of the list and
    // not a copy.
    const left = state.feedBack?.Pictures?.filter(each => each !== photo)
    return { feedBack: { Pictures: left } }
  })
  const navigation = testNavigation()
  render(
    <Provider store={store}>
      <PhotoPreview
        navigation={navigation}
        route={{ id: 'photo_show' }}
        cache={PICTURES}
        onRemove={photo => store.dispatch({ type: 'delete', photo })}
        {...options}
      />
    </Provider>,
  )
  return { navigation, store }
}

const remove = () => fireEvent.press(screen.getByTestId('photo.delete'))
const shown = () => {
  const label = screen.getByTestId('gallery.pager').props['aria-label']
  return `${screen.getByRole('header').props.children} ${label}`
}

beforeEach(() => {
  privilege.setPrivilegeCodes({ customer_display: [privilege.CodeMap.TicketExecutePrivilegeCode] })
})
afterEach(() => privilege.setPrivilegeCodes())

test('deleting goes on to the next photo, from the last to the one before, and then closes', () => {
  // The index is text here, as some screens give it. The chosen position stays 1 throughout: with
  // two photos left it means "Lock", and with one left it is limited to 0, "Door".
  const { navigation } = open({ type: 'feedbackLogPhoto', canEdit: true, index: '1' })
  expect(shown()).toBe('Photo(2/3) Hinge')
  remove()
  expect(shown()).toBe('Photo(2/2) Lock')
  remove()
  expect(shown()).toBe('Photo(1/1) Door')
  expect(navigation.pop).not.toHaveBeenCalled()
  remove()
  expect(navigation.pop).toHaveBeenCalledTimes(1)
})

test('a refused deletion changes nothing', () => {
  // Replaces the `onRemove` that dispatches to the store, because `open` spreads its options last.
  const onRemove = jest.fn()
  open({ type: 'feedbackLogPhoto', canEdit: true, checkAuth: () => false, onRemove })
  remove()
  expect(onRemove).not.toHaveBeenCalled()
})

// Each row lacks the action for its own reason: `canEdit` is left out, the type never allows
// deletion, or the type needs a privilege that the setup doesn't name.
test.each<[string, Options]>([
  ['of a screen that only shows them', { arrPhotos: THREE }],
  ['of a single-line diagram', { arrPhotos: THREE, type: 'singlePhoto', canEdit: true }],
  ['that need another privilege', { type: 'assetLogPhoto', canEdit: true }],
])('photos %s have no delete action', (_, options) => {
  open(options)
  expect(screen.queryByTestId('photo.delete')).toBeNull()
})

test('the eightieth of a hundred is shown at once, with only its neighbours beside it', () => {
  const photos = Array.from({ length: 100 }, (_, n) => ({
    PictureId: `p${n}`,
    Content: `No. ${n}`,
  }))
  open({ arrPhotos: photos, index: 79 })
  expect(shown()).toBe('Photo(80/100) No. 79')
  // Pages 78, 79 and 80, counted from zero, are the only ones drawn, so three captions exist.
  expect(screen.getAllByText(/^No/).map(text => text.props.children)).toHaveLength(3)
})

test('a swipe turns the page; a picture that is enlarged moves first', () => {
  jest.spyOn(Image, 'getSize').mockImplementation((_, tell) => tell?.(1600, 1200))
  open({ type: 'feedbackLogPhoto' })
  // Nothing is laid out in a test. Without these events the zoom has no measures, and a drag would
  // pass it by and go wholly to the pager.
  for (const view of screen.getAllByTestId('gallery.picture')) {
    fireEvent(view, 'layout', { nativeEvent: { layout: { width: 750, height: 1200 } } })
  }
  const clock = jest.spyOn(Date, 'now')
  // The first swipe runs on the real clock. After it the clock stands still and jumps a second per
  // swipe, since moving numbers work out their place from `Date.now()`.
  let time = Date.now()
  const swipe = () => {
    touch([[600, 90]], [[580, 90]], [[400, 90]], [[200, 90]])
    // The pages have arrived.
    clock.mockReturnValue((time += 1000))
  }
  swipe()
  expect(shown()).toBe('Photo(2/3) Hinge')

  const [near, apart] = [
    [
      [300, 600],
      [450, 600],
    ],
    [
      [225, 600],
      [525, 600],
    ],
  ] as const
  // The distance between the fingers doubles from 150 to 300 around the middle of the view. The
  // picture, 750 wide when fitted, becomes 1500 wide, so 375 points lie beyond each side.
  touch([near[0]], near, apart)
  swipe()
  expect(shown()).toBe('Photo(2/3) Hinge')
  // The swipe before used up the hidden part of the picture, so this one reaches the pager.
  swipe()
  expect(shown()).toBe('Photo(3/3) Lock')
  clock.mockRestore()
})
