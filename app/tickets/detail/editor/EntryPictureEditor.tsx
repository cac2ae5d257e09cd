import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { AttachmentFileTile } from '@/app/media/attachments/AttachmentFileTile'
import { checkFileNameIsImage } from '@/app/media/attachments/fileTypes'
import { AddPictureTile } from '@/app/media/picker/AddPictureTile'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import type { PreviewInputs } from '@/app/media/viewer/PhotoPreview'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { EditedPictureTile } from '@/modules/ticket-kit/media/EditedPictureTile'
import type { EditedPicture } from '@/modules/ticket-kit/media/pictureList'
import { ofPicked } from '@/modules/ticket-kit/media/ticketPicture'
import type { PictureList } from '@/modules/ticket-kit/media/usePictureList'

const IN_LINE = 4
const MARGIN = 16
const GAP = 6

export type EntryPictureInputs = {
  readonly max: number
  /** Says which right it takes to delete one in the viewer, where it is not that of a work order. */
  readonly viewer?: Pick<PreviewInputs, 'type' | 'canEdit'>
  /** Told the storage key of each that was removed. */
  readonly onRemoved?: (key: string) => void
}

type Props = EntryPictureInputs & {
  readonly list: PictureList
  /** Why nothing may be changed, where that is so; with an empty text, nothing is said. */
  readonly lock?: string
}

const isPicture = ({ picture }: EditedPicture) => checkFileNameIsImage(picture.name)

/** The pictures and files of an entry: a tap opens one, a long press removes it, the last cell adds. */
export function EntryPictureEditor({ list, max, lock, viewer, onRemoved }: Props) {
  const { navigation } = useScene()
  const { width } = useWindowDimensions()
  const { entries, add, retry } = list
  const isLocked = lock !== undefined
  if (isLocked && entries.length === 0) return null
  const size = Math.floor((width - 2 * MARGIN - (IN_LINE - 1) * GAP) / IN_LINE)

  /** False when the user may not change anything, and has been told. */
  function mayChange(): boolean {
    if (lock) modalAlert.alert('', lock)
    return !isLocked
  }
  function remove(id: number): void {
    list.remove(id)
    const key = entries.find(entry => entry.id === id)?.picture.key
    if (key) onRemoved?.(key)
  }
  const askToRemove = (entry: EditedPicture) => {
    if (!mayChange()) return
    modalAlert.alert('', isPicture(entry) ? '删除这张图片吗？' : '删除这个文件吗？', [
      { text: '取消' },
      { text: '删除', onPress: () => remove(entry.id) },
    ])
  }
  const open = (entry: EditedPicture) => {
    const shown = entries.filter(isPicture)
    openPhotos(navigation, 'photo_show', {
      arrPhotos: shown.map(({ id, picture: { key, uri } }) => ({ id, PictureId: key, uri })),
      index: shown.indexOf(entry),
      canEdit: lock !== '',
      ...viewer,
      checkAuth: mayChange,
      onRemove: photo => remove(photo.id as number),
    })
  }
  const pick = () =>
    openImagePicker(navigation, {
      max: max - entries.length,
      compressImage: true,
      dataChanged: images => add(images.map(ofPicked)),
    })

  return (
    <View style={styles.grid}>
      {entries.map((entry, index) =>
        isPicture(entry) ? (
          <EditedPictureTile
            key={entry.id}
            entry={entry}
            label={entry.picture.name || `${localStr('lang_image_picker_title')} ${index + 1}`}
            size={size}
            onPress={() => open(entry)}
            onLongPress={() => askToRemove(entry)}
            onRetry={() => retry(entry.id)}
          />
        ) : (
          <AttachmentFileTile
            key={entry.id}
            item={{ FileName: entry.picture.name, PictureId: entry.picture.key }}
            imageWidth={size}
            imageHeight={size}
            onLongPress={() => askToRemove(entry)}
          />
        ),
      )}
      {!isLocked && entries.length < max && (
        <AddPictureTile
          testID="entry.add"
          size={size}
          label={localStr('app_choose_photos')}
          onPress={pick}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, margin: MARGIN },
  }),
)
