/*
 * Shows one list of photos in two gallery states: an editable row, and a row of those already
 * uploaded. Both read the module-level `held`, so whatever the first adds, marks as loaded or
 * removes also shows in the second. The picker hands its images to `add`, each tile reports a
 * finished upload through `loadComplete`, and a long press or the viewer removes a photo by its
 * key.
 */
import { StyleSheet, TouchableOpacity } from 'react-native'
import { useWatched, watched } from '@/app/core/common/watched'
import { UploadingImage } from '@/app/media/attachments/UploadingImage'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import type { PickedImage } from '@/app/media/picker/pickedImages'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { useScene } from '@/app/ui/scene/scene'
import type { Entry } from '../entry'
import { Open, Row, say } from '../samples'

const SIDE = 88
/**
 * The picker is offered what is left: with 6 photos held its `max` is 3, and at 9 the button is
 * gone.
 */
const MOST = 9

type Picture = { readonly PictureId: string; readonly uri: string; readonly loaded?: boolean }
/**
 * Kept outside the components, so the list outlasts their unmounting. Changes put a new array in
 * its place instead of editing the old one.
 */
const held = watched<readonly Picture[]>([])

/** Photos as somebody attaches them: added, uploaded, looked at, and deleted. */
function LogPhotos() {
  const { navigation } = useScene()
  const pictures = useWatched(held)
  const add = (images: readonly PickedImage[]) => {
    const time = Date.now()
    // One call shares one time, and the index keeps its keys apart: two images at time 5000 become
    // gallery-5000-0 and gallery-5000-1.
    const added = images.map(({ uri }, index) => ({ PictureId: `gallery-${time}-${index}`, uri }))
    // Reads the list again at this moment, as the picker may answer long after the render that
    // opened it.
    held.set([...held.get(), ...added])
  }
  // An undefined id matches no photo, so nothing is removed.
  const remove = (id?: string) => held.set(held.get().filter(({ PictureId }) => PictureId !== id))
  // An upload that ends after its photo was removed finds no match and leaves the contents as they
  // were.
  const noteSent = (id: string) =>
    held.set(
      held
        .get()
        .map(picture => (picture.PictureId === id ? { ...picture, loaded: true } : picture)),
    )
  // The viewer gets the list of this render. It removes by key and not by index, so shifted
  // positions do no harm.
  const show = (index: number) =>
    openPhotos(navigation, 'photo_show', {
      index,
      arrPhotos: pictures,
      canEdit: true,
      onRemove: ({ PictureId }) => remove(PictureId),
    })
  return (
    <Row>
      {pictures.map(({ PictureId, uri, loaded }, index) => (
        <UploadingImage
          key={PictureId}
          testID={`gallery.photo.${index}`}
          label={say(`Photo ${index + 1}`, `照片 ${index + 1}`)}
          onPress={() => show(index)}
          onLongPress={() => remove(PictureId)}
          uri={uri}
          name={PictureId}
          loaded={loaded}
          loadComplete={() => noteSent(PictureId)}
          width={SIDE}
          height={SIDE}
          style={styles.frame}
        />
      ))}
      {pictures.length < MOST && (
        <Open
          text={say('Add photos', '添加图片')}
          onPress={() =>
            openImagePicker(navigation, { max: MOST - pictures.length, dataChanged: add })
          }
        />
      )}
    </Row>
  )
}

/** The same photos by their keys, as the service hands them out to everybody. */
function UploadedPhotos() {
  // The index counts the whole list, with the gaps: if only the second photo is loaded, its testID
  // ends in 1.
  return (
    <Row>
      {useWatched(held).map(
        ({ PictureId, loaded }, index) =>
          loaded && (
            <TouchableOpacity key={PictureId} testID={`gallery.uploaded.${index}`}>
              <NetworkImage name={PictureId} width={SIDE} height={SIDE} style={styles.frame} />
            </TouchableOpacity>
          ),
      )}
    </Row>
  )
}

export const logPhotos: Entry = {
  name: 'Photos of a log',
  about: 'Picker, upload and viewer together.',
  states: () => ({
    'in the editor': <LogPhotos />,
    'uploaded, for everybody': <UploadedPhotos />,
  }),
}

const styles = StyleSheet.create({ frame: { borderRadius: 4, overflow: 'hidden' } })
