import { useState } from 'react'
import { useSelector } from 'react-redux'
import { StyleSheet, View } from 'react-native'
import { EditorScreen } from '@/app/assets/edit/EditorScreen'
import { NameField } from '@/app/assets/edit/NameField'
import { useEdits } from '@/app/assets/edit/useEdits'
import { loadSwitchBoxDetail, updateLogbookSwitchBox } from '@/app/assets/data/actions/panelActions'
import { boxOf } from '@/app/assets/data/assetSlice'
import type { NodePhoto } from '@/app/assets/data/infoRows'
import { newestNode } from '@/app/assets/data/newestNode'
import type { SwitchBoxReply } from '@/app/assets/data/slices/switchBoxSlice'
import { useAppDispatch } from '@/app/core/common/store'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { PhotoField } from '@/app/media/pictures/PhotoField'
import { toast } from '@/app/ui/dialogs/toast'
import { TextField } from '@/app/ui/form/TextField'
import type { SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PictureEditor } from '@/modules/ticket-kit/media/PictureEditor'
import { useBoxPictures } from './useBoxPictures'

export type SwitchBoxInputs = {
  readonly title: string
  /** As the service sent it. */
  readonly box: SwitchBoxReply
}

const MOST_PICTURES = 5
const PHOTO_SIZE = 67
const LONGEST_PLACE = 200
const NOTICE_SECONDS = 3

const textsOf = ({ Name, Number, Location }: SwitchBoxReply) => ({
  name: Name ?? '',
  number: Number ?? '',
  location: Location ?? '',
})

/** What a distribution box is called, what it looks like, and how to find it. */
export function SwitchBoxEditor({ title, box, ...screen }: SceneProps & SwitchBoxInputs) {
  const dispatch = useAppDispatch()
  const { Id } = box
  const { values, edits, change, isUnsaved, forget } = useEdits(`asset box ${Id}`, textsOf(box))
  const { name, number, location } = values
  const pictures = useBoxPictures(box)

  async function save(): Promise<boolean> {
    const node = await dispatch(newestNode(loadSwitchBoxDetail(Id), root => boxOf(root, Id)))
    if (!node) return false
    const { boxData: newest } = node
    const texts = { ...textsOf(newest), ...edits }
    const call = updateLogbookSwitchBox({
      Name: texts.name,
      Number: texts.number,
      Location: texts.location,
      ...pictures.savedIn(newest),
      ParentId: newest.ParentId,
      Id,
    })
    const isSaved = await dispatch(call)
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
      onOver={() => {
        forget()
        pictures.forget()
      }}
    >
      <PhotoField list={pictures.photo} label="照片" size={PHOTO_SIZE} testID="assets.edit.photo">
        <HeldPhoto box={box} />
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
        <PictureEditor list={pictures.places} max={MOST_PICTURES} />
      </View>
    </EditorScreen>
  )
}

/** The photo as it is now: one that was sent from the box's screen can arrive while this editor is open. */
function HeldPhoto({ box: { Id, LogoKey } }: Pick<SwitchBoxInputs, 'box'>) {
  const held = useSelector((root: unknown) => boxOf(root, Id)).record?.photo
  const [photo, setPhoto] = useState<NodePhoto>({ value: LogoKey ?? undefined })
  // When the session ends, the store forgets the photo. It stays here.
  if (held && held !== photo) setPhoto(held)
  return (
    <PictureTile
      imageKey={photo.value}
      uri={photo.pendingImageUri}
      width={PHOTO_SIZE}
      height={PHOTO_SIZE}
    />
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    places: { paddingVertical: 16, backgroundColor: appTheme.vhBgContainer },
  }),
)
