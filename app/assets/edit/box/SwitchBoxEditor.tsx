import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EditorScreen } from '@/app/assets/edit/EditorScreen'
import { NameField } from '@/app/assets/edit/NameField'
import { useEdits } from '@/app/assets/edit/useEdits'
import { updateLogbookSwitchBox } from '@/app/assets/data/actions/panelActions'
import type { SwitchBoxReply } from '@/app/assets/data/slices/switchBoxSlice'
import { listIn } from '@/app/core/common/actions'
import { useAppDispatch } from '@/app/core/common/store'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { toast } from '@/app/ui/dialogs/toast'
import { TextField } from '@/app/ui/form/TextField'
import type { SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PhotoField } from '@/modules/ticket-kit/media/PhotoField'
import { PictureEditor } from '@/modules/ticket-kit/media/PictureEditor'
import { usePictureList } from '@/modules/ticket-kit/media/usePictureList'
import { boxPictures } from './boxPictures'
import { createPlaceStore, storePhoto } from './storePicture'

export type SwitchBoxInputs = {
  readonly title: string
  /** As the service sent it. */
  readonly box: SwitchBoxReply
}

const MOST_PICTURES = 5
const PHOTO_SIZE = 67
const LONGEST_PLACE = 200
const NOTICE_SECONDS = 3

const ofKey = (key: string) => ({ key })

/** What a distribution box is called, what it looks like, and how to find it. */
export function SwitchBoxEditor({ title, box, ...screen }: SceneProps & SwitchBoxInputs) {
  const dispatch = useAppDispatch()
  const { Id, ParentId, LogoKey } = box
  const start = { name: box.Name ?? '', number: box.Number ?? '', location: box.Location ?? '' }
  const { values, change, isUnsaved, forget } = useEdits(`asset box ${Id}`, start)
  const { name, number, location } = values

  const placeKeys = listIn(box, 'LocationImages')
  const [storePlace] = useState(() => createPlaceStore(placeKeys.length))
  const photo = usePictureList(LogoKey ? [ofKey(LogoKey)] : [], storePhoto)
  const places = usePictureList(placeKeys.map(ofKey), storePlace)
  const pictures = boxPictures(box, photo.entries[0], places.entries)

  async function save(): Promise<boolean> {
    const texts = { Name: name, Number: number, Location: location }
    const record = { ...texts, ...pictures.saved, ParentId, Id }
    const isSaved = await dispatch(updateLogbookSwitchBox(record))
    if (isSaved && pictures.hasFailed) {
      toast.showTip('有图片上传失败，未保存', undefined, NOTICE_SECONDS)
    }
    return isSaved
  }
  return (
    <EditorScreen
      {...screen}
      {...{ title, save }}
      isComplete={pictures.isSettled && [name, number, location].every(text => text.trim() !== '')}
      isUnsaved={isUnsaved || pictures.isChanged}
      onOver={forget}
    >
      <PhotoField list={photo} label="照片" size={PHOTO_SIZE} testID="assets.edit.photo">
        <PictureTile width={PHOTO_SIZE} height={PHOTO_SIZE} />
      </PhotoField>
      <NameField value={name} onChange={next => change({ name: next })} />
      <TextField
        testID="assets.edit.number"
        label="编号"
        placeholder="请输入"
        returnKeyType="done"
        value={number}
        onChangeText={next => change({ number: next })}
      />
      <TextField
        testID="assets.edit.location"
        label="位置"
        placeholder="请输入位置描述"
        multiline
        maxLength={LONGEST_PLACE}
        value={location}
        onChangeText={next => change({ location: next })}
      />
      <View style={styles.places}>
        <PictureEditor list={places} max={MOST_PICTURES} />
      </View>
    </EditorScreen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    places: { paddingVertical: 16, backgroundColor: appTheme.vhBgContainer },
  }),
)
