import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { AddPictureTile } from '@/app/media/picker/AddPictureTile'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy } from '@/app/ui/theme/appTheme'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'
import { EditedPictureTile } from './EditedPictureTile'
import { ofPicked } from './ticketPicture'
import { useOpenPictures } from './useOpenPictures'
import type { PictureList } from './usePictureList'

const COLUMNS = 4
const MARGIN = 16
const GAP = 4

type Props = { readonly list: PictureList; readonly max?: number }

const askToRemove = (onRemove: () => void): void =>
  modalAlert.alert(localStr('lang_ticket_log_del_img_confirm'), '', [
    { text: localStr('lang_ticket_filter_cancel') },
    { text: localStr('lang_ticket_log_del_ok'), onPress: onRemove },
  ])

/** The pictures of a log or remark: a tap looks closer, a long press removes, the last cell adds. */
export function PictureEditor({ list, max = 20 }: Props) {
  const { entries, pictures, add, remove, retry } = list
  const { navigation } = useScene()
  const openPictures = useOpenPictures()
  const { width } = useWindowDimensions()
  const size = Math.floor((width - 2 * MARGIN - (COLUMNS - 1) * GAP) / COLUMNS)

  const pick = () =>
    openImagePicker(navigation, {
      max: max - entries.length,
      dataChanged: images => add(images.map(ofPicked)),
    })
  return (
    <View style={styles.grid}>
      {entries.map((entry, index) => (
        <EditedPictureTile
          key={entry.id}
          entry={entry}
          label={entry.picture.name || `${localStr('lang_image_picker_title')} ${index + 1}`}
          size={size}
          onPress={() => openPictures(pictures, index)}
          onLongPress={() => askToRemove(() => remove(entry.id))}
          onRetry={() => retry(entry.id)}
        />
      ))}
      {entries.length < max && (
        <AddPictureTile
          testID="pictures.add"
          size={size}
          label={localStr('lang_image_picker_title')}
          onPress={pick}
        />
      )}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginHorizontal: MARGIN },
  }),
)
