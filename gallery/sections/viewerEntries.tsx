import { useState } from 'react'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'
import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import type { DraftState } from '@/app/media/viewer/draftPhotos'
import { PhotoPage } from '@/app/media/viewer/PhotoPage'
import { PhotoPreview } from '@/app/media/viewer/PhotoPreview'
import type { PhotoRecord } from '@/app/media/viewer/photos'
import { pushScene, useScene, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import type { Entry } from '../entry'
import { samplePictures } from '../samplePictures'
import { Open, Row, say } from '../samples'

const photos = (): readonly PhotoRecord[] => [
  { PictureId: 'cabinet', Content: say('Q4 has tripped', 'Q4 已跳闸') },
  { PictureId: 'plate' },
  { PictureId: 'cells', Content: say('Medium-voltage cells 1 to 8', '中压柜 1 至 8') },
  { PictureId: 'on-its-way' },
]

type Deletion = { readonly type: string; readonly photo?: PhotoRecord }

const newDraft = () =>
  createStore((state: DraftState = { feedBack: { Pictures: photos() } }, action: Deletion) => {
    const left = state.feedBack?.Pictures?.filter(photo => photo !== action.photo)
    return action.type === 'delete' ? { feedBack: { Pictures: left } } : state
  })

/** The viewer over a draft of its own. */
function DraftViewer(props: SceneProps & { readonly index: number }) {
  const [draft] = useState(newDraft)
  return (
    <Provider store={draft}>
      <PhotoPreview
        {...props}
        cache={samplePictures}
        type="feedbackLogPhoto"
        canEdit
        onRemove={photo => draft.dispatch({ type: 'delete', photo })}
      />
    </Provider>
  )
}

function OpenViewer() {
  const { navigation } = useScene()
  const open = (index: number) =>
    pushScene(navigation, { id: 'photo_show', component: DraftViewer, passProps: { index } })
  return (
    <Row>
      <Open text={say('Open the first', '打开第一张')} onPress={() => open(0)} />
      <Open text={say('Open the third', '打开第三张')} onPress={() => open(2)} />
    </Row>
  )
}

function SinglePhoto(screen: SceneProps) {
  const [photo] = photos()
  return (
    <Screen {...screen} title={say('Photo', '图片')}>
      <PicturesContext value={samplePictures}>
        <PhotoPage rowData={photo!} />
      </PicturesContext>
    </Screen>
  )
}

function OpenPhotoPage() {
  const { navigation } = useScene()
  const open = () => pushScene(navigation, { id: 'gallery_photo', component: SinglePhoto })
  return (
    <Row>
      <Open text={say('Open one photo', '打开一张图片')} onPress={open} />
    </Row>
  )
}

export const viewerEntries: readonly Entry[] = [
  {
    name: 'PhotoPreview',
    about:
      'Photos full screen: swipe, pinch or double tap. At a desk: drag, wheel and arrow keys. ' +
      'The last one never arrives.',
    states: () => <OpenViewer />,
  },
  {
    name: 'PhotoPage',
    about: 'One photo with its caption, for a screen that pages by itself.',
    states: () => <OpenPhotoPage />,
  },
]
