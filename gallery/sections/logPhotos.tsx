import { useEffect } from 'react'
import { StyleSheet, TouchableOpacity } from 'react-native'
import { useSelector } from 'react-redux'
import { UploadingImage } from '@/app/media/attachments/UploadingImage'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import type { PickedImage } from '@/app/media/picker/pickedImages'
import { openPhotos } from '@/app/media/viewer/openPhotos'
import type { PhotoRecord } from '@/app/media/viewer/photos'
import { useAppDispatch } from '@/app/core/common/store'
import { logInfoChanged, type PictureChange } from '@/app/tickets/data/actions/logActions'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import type { PictureEntry } from '@/app/tickets/data/ticketRecords'
import { useScene } from '@/app/ui/scene/scene'
import type { Entry } from '../entry'
import { Open, Row, say } from '../samples'

const SIDE = 88
const MOST = 9
const TICKET = { ticketId: 15, userId: 1 }
const NONE: readonly PictureEntry[] = []

/** The photos of a log that somebody writes: added, uploaded, looked at, and deleted. */
function LogPhotos() {
  const { navigation } = useScene()
  const dispatch = useAppDispatch()
  const pictures = useSelector(selectTickets).ticketLog?.Pictures ?? NONE
  useEffect(() => {
    dispatch(logInfoChanged({ type: 'init', ticketId: TICKET.ticketId }))
  }, [dispatch])

  const change = (news: PictureChange) => dispatch(logInfoChanged(news))
  const dataChanged = (value: readonly PickedImage[]) =>
    change({ type: 'image', action: 'add', ...TICKET, value })
  const onRemove = ({ PictureId = '' }: PhotoRecord) => {
    change({ type: 'image', action: 'delete', value: { PictureId } })
  }

  const pick = () => {
    openImagePicker(navigation, { max: MOST - pictures.length, dataChanged })
  }
  const show = (index: number) => {
    openPhotos(navigation, 'photo_show', { index, type: 'ticketLogPhoto', canEdit: true, onRemove })
  }
  return (
    <Row>
      {pictures.map((picture, index) => (
        <UploadingImage
          key={picture.PictureId}
          testID={`gallery.photo.${index}`}
          label={say(`Photo ${index + 1}`, `照片 ${index + 1}`)}
          onPress={() => show(index)}
          onLongPress={() => onRemove(picture)}
          uri={picture.uri ?? undefined}
          name={picture.PictureId}
          loaded={picture.loaded}
          loadComplete={() => change({ type: 'image', action: 'uploaded', value: picture })}
          width={SIDE}
          height={SIDE}
          style={styles.frame}
        />
      ))}
      {pictures.length < MOST && <Open text={say('Add photos', '添加图片')} onPress={pick} />}
    </Row>
  )
}

/** The same photos by their keys, as the service hands them out to everybody. */
function UploadedPhotos() {
  const pictures = useSelector(selectTickets).ticketLog?.Pictures ?? NONE
  return (
    <Row>
      {pictures.map(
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
  about: 'Picker, upload and viewer together, over the draft of a work order.',
  states: () => ({
    'in the editor': <LogPhotos />,
    'uploaded, for everybody': <UploadedPhotos />,
  }),
}

const styles = StyleSheet.create({ frame: { borderRadius: 4, overflow: 'hidden' } })
