/*
 * Shows the pictures of a note as a grid in which they can be opened, removed, retried and added
 * to. The entries belong to the `list` that the caller passes in; this component holds no copy and
 * sends each change back through `add`, `remove` and `retry`. Entries that are files get a tile of
 * their own and are left out of the viewer. Removal, from the grid or from the viewer, passes
 * `mayChange` first and ends in `remove`.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { localStr as appStr } from '@/app/core/texts/localization'
import { AttachmentFileTile } from '@/app/media/attachments/AttachmentFileTile'
import { checkFileNameIsImage } from '@/app/media/attachments/fileTypes'
import { AddPictureTile } from '@/app/media/picker/AddPictureTile'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { EditedPictureTile } from '@/app/media/pictures/EditedPictureTile'
import type { EditedPicture } from '@/app/media/pictures/pictureList'
import { ofPicked } from '@/app/media/pictures/ticketPicture'
import { useOpenPictures } from '@/app/media/pictures/useOpenPictures'
import type { PictureList } from '@/app/media/pictures/usePictureList'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import type { PreviewInputs } from '@/app/media/viewer/PhotoPreview'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

const COLUMNS = 4
const MARGIN = 16
const GAP = 4

export type PictureRules = {
  readonly max?: number
  /** Photos come smaller than they were taken. */
  readonly compressImage?: boolean
  /** For a viewer that can delete: `type` names the right that this takes. */
  readonly viewer?: Pick<PreviewInputs, 'type' | 'canEdit'>
  /** Called with the storage key of each removed picture. */
  readonly onRemoved?: (key: string) => void
}

type Props = PictureRules & {
  readonly list: PictureList
  /** Why nothing may be changed, where that is so; with an empty text, nothing is said. */
  readonly lock?: string
}

/** Older orders have files among their pictures. */
const isFile = ({ picture: { entry } }: EditedPicture) => !checkFileNameIsImage(entry?.FileName)

/** The pictures of a log or remark: a tap looks closer, a long press removes, the last cell adds. */
export function PictureEditor({ list, max = 20, lock, viewer, ...rules }: Props) {
  const { entries, add, retry } = list
  const { navigation } = useScene()
  const openPictures = useOpenPictures()
  const { width } = useWindowDimensions()
  const isLocked = lock !== undefined
  // Has to stay below the hooks, which must run in the same order on each render, also when
  // nothing is drawn.
  if (isLocked && entries.length === 0) return null
  // Takes off both margins and the three gaps. A width of 390 leaves 346, so cells are 86 wide;
  // rounding up to 87 would need 392 and push the fourth cell to the next row.
  const size = Math.floor((width - 2 * MARGIN - (COLUMNS - 1) * GAP) / COLUMNS)

  /** False when the user may not change anything, and has been told. */
  function mayChange(): boolean {
    // An empty `lock` is falsy, so nothing is said, yet `isLocked` still holds because it tests
    // for undefined only.
    if (lock) modalAlert.alert('', lock)
    return !isLocked
  }
  function remove(id: number): void {
    list.remove(id)
    // The key is looked up in the entries of this render. A picture without a storage key goes
    // without a call to `onRemoved`.
    const key = entries.find(entry => entry.id === id)?.picture.key
    if (key) rules.onRemoved?.(key)
  }
  const askToRemove = (entry: EditedPicture) => {
    if (!mayChange()) return
    const question = isFile(entry)
      ? appStr('app_delete_file')
      : localStr('lang_ticket_log_del_img_confirm')
    modalAlert.alert(question, '', [
      { text: localStr('lang_ticket_filter_cancel') },
      { text: localStr('lang_ticket_log_del_ok'), onPress: () => remove(entry.id) },
    ])
  }
  const open = (entry: EditedPicture) => {
    // The index has to count the shown pictures only: with a photo, a file and a photo, tapping
    // the last one opens index 1, not 2.
    const shown = entries.filter(other => !isFile(other))
    const index = shown.indexOf(entry)
    // Without `viewer` the pictures can only be looked at; with it, the preview also gets the
    // means to delete.
    if (!viewer) {
      const pictures = shown.map(({ picture }) => picture)
      return openPictures(pictures, index)
    }
    openPhotos(navigation, 'photo_show', {
      arrPhotos: shown.map(({ id, picture: { key, uri } }) => ({ id, PictureId: key, uri })),
      index,
      ...viewer,
      checkAuth: mayChange,
      // The id is the one put into `arrPhotos` above, so the same `remove` serves the preview and
      // the grid.
      onRemove: photo => remove(photo.id!),
    })
  }
  // Files, waiting and failed pictures count towards `max` too: with 17 entries and a `max` of 20,
  // three more can be picked. The add cell is drawn only below `max`, so the number passed is at
  // least 1.
  const pick = () =>
    openImagePicker(navigation, {
      max: max - entries.length,
      compressImage: rules.compressImage,
      dataChanged: images => add(images.map(ofPicked)),
    })
  return (
    <View style={styles.grid}>
      {entries.map((entry, index) =>
        isFile(entry) ? (
          <AttachmentFileTile
            key={entry.id}
            item={{ FileName: entry.picture.name, PictureId: entry.picture.key }}
            imageWidth={size}
            imageHeight={size}
            onLongPress={() => askToRemove(entry)}
          />
        ) : (
          <EditedPictureTile
            key={entry.id}
            entry={entry}
            label={entry.picture.name || `${localStr('lang_image_picker_title')} ${index + 1}`}
            size={size}
            onPress={() => open(entry)}
            onLongPress={() => askToRemove(entry)}
            onRetry={() => retry(entry.id)}
          />
        ),
      )}
      {!isLocked && entries.length < max && (
        <AddPictureTile
          testID="pictures.add"
          size={size}
          label={appStr('app_choose_photos')}
          onPress={pick}
        />
      )}
    </View>
  )
}

/**
 * Uses the same `GAP` and `MARGIN` as the cell size above; changing them only here would break the
 * four columns.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginHorizontal: MARGIN },
  }),
)
