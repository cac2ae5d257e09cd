/*
 * Shows the first picture of a list in a form's row, or the caller's placeholder, and opens the
 * picker for a single photo. The list owns the photo: a choice changes the list, and the row draws
 * whatever entry then comes first.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { FormRow } from '@/app/ui/form/FormRow'
import { useScene } from '@/app/ui/scene/scene'
import { EditedPictureTile } from './EditedPictureTile'
import { ofPicked } from './ticketPicture'
import type { PictureList } from './usePictureList'

type Props = {
  readonly list: PictureList
  readonly label: string
  readonly isRequired?: boolean
  readonly size: number
  readonly testID?: string
  /** Stands in the photo's place while there is none. */
  readonly children: ReactNode
}

/** A form's row with one photo. A tap chooses it, or another one in its place. */
export function PhotoField({ list, label, isRequired, size, testID, children }: Props) {
  const { navigation } = useScene()
  const [photo] = list.entries
  const choose = () =>
    openImagePicker(navigation, {
      max: 1,
      dataChanged(images) {
        // An empty choice leaves the present photo alone; otherwise it would be removed with
        // nothing to replace it.
        if (images.length === 0) return
        // Without this the new photo would be added behind the old one and stay unseen, as the row
        // shows the first entry only.
        if (photo) list.remove(photo.id)
        list.add(images.map(ofPicked))
      },
    })
  return (
    <FormRow label={label} isRequired={isRequired}>
      <View style={styles.place}>
        {photo ? (
          <EditedPictureTile
            entry={photo}
            label={label}
            size={size}
            onPress={choose}
            onLongPress={choose}
            onRetry={() => list.retry(photo.id)}
          />
        ) : (
          <Pressable testID={testID} role="button" aria-label={label} onPress={choose}>
            {children}
          </Pressable>
        )}
      </View>
    </FormRow>
  )
}

const styles = StyleSheet.create({ place: { flex: 1, alignItems: 'flex-end' } })
