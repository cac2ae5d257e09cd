/*
 * Shows the photos of a feedback as a grid of square tiles, with one more tile for adding until
 * the limit is reached. The pictures come from the caller, and what happens to them is dispatched
 * from here. When a tile reports its upload complete, feedbackPictureSent goes out; FeedbackScreen
 * sends nothing while a picture is not `loaded`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSelector } from 'react-redux'
import { useAppDispatch } from '@/app/core/common/store'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { localStr } from '@/app/core/texts/localization'
import { UploadingImage } from '@/app/media/attachments/UploadingImage'
import {
  addFeedbackPictures,
  feedbackPictureSent,
  removeFeedbackPicture,
  type FeedbackPicture,
} from '@/app/media/feedback/feedbackActions'
import { AddPictureTile } from '@/app/media/picker/AddPictureTile'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy } from '@/app/ui/theme/appTheme'

const MOST = 100
const COLUMNS = 4
const GAP = 8
const EDGE = 16

/** The photos of a feedback. Each is uploaded as soon as it is chosen; a long press removes it. */
export function FeedbackPictures({ pictures }: { readonly pictures: readonly FeedbackPicture[] }) {
  const { navigation } = useScene()
  const dispatch = useAppDispatch()
  // Where the session gives no user id, 0 is passed on with the chosen images.
  const userId = userIdOf(useSelector(selectUser)) ?? 0
  const { width } = useWindowDimensions()
  // Four tiles, three gaps and two edges share the width: at 375 that is (375 - 32 - 24) / 4 =
  // 79.75, so 79. Rounded up to 80, the tiles would need 344 of the 343 there are, and the fourth
  // would wrap.
  const side = Math.floor((width - 2 * EDGE - (COLUMNS - 1) * GAP) / COLUMNS)

  // The picker may give as many as are still free: with 97 photos, 3 more. At 100 the tile that
  // calls this is gone, so the picker is not opened with a limit of 0.
  const add = () =>
    openImagePicker(navigation, {
      max: MOST - pictures.length,
      dataChanged: images => dispatch(addFeedbackPictures(userId, images)),
    })
  // The viewer is told the position of the photo. A removal there dispatches the same action as a
  // long press, without passing through askToRemove.
  const show = (index: number) =>
    openPhotos(navigation, 'photo_show', {
      index,
      type: 'feedbackLogPhoto',
      canEdit: true,
      onRemove: photo => dispatch(removeFeedbackPicture(photo)),
    })
  // Nothing is removed before the second button is pressed; the first has no handler.
  const askToRemove = (picture: FeedbackPicture) =>
    modalAlert.alert('', '删除这张图片吗？', [
      { text: '取消' },
      { text: '删除', onPress: () => dispatch(removeFeedbackPicture(picture)) },
    ])

  return (
    <View style={styles.grid}>
      {pictures.map((picture, index) => (
        <UploadingImage
          key={picture.PictureId}
          testID={`feedback.photo.${index}`}
          label={`${localStr('lang_image_picker_title')} ${index + 1}`}
          uri={picture.uri}
          name={picture.PictureId}
          loaded={picture.loaded}
          loadComplete={() => dispatch(feedbackPictureSent(picture))}
          onPress={() => show(index)}
          onLongPress={() => askToRemove(picture)}
          width={side}
          height={side}
          style={styles.tile}
        />
      ))}
      {pictures.length < MOST && (
        <AddPictureTile
          testID="feedback.add"
          size={side}
          label={localStr('app_choose_photos')}
          onPress={add}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, padding: EDGE },
    tile: { borderRadius: 4 },
  }),
)
