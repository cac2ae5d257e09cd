/*
 * Edits the texts, the photo and the pictures of a distribution box. Texts and pictures are kept
 * under separate draft names, and EditorScreen around them runs the saving and the leaving. On
 * saving, the caller's `save` gets a function that lays the entries over the newest box, so the
 * caller decides where that box comes from. Both drafts are dropped once the editor is over.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { EditorScreen } from '@/app/assets/edit/EditorScreen'
import { NameField } from '@/app/assets/edit/NameField'
import { useEdits } from '@/app/assets/edit/useEdits'
import type { BoxRecord } from '@/app/assets/data/actions/panelActions'
import type { SwitchBoxReply } from '@/app/assets/data/slices/switchBoxSlice'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { PhotoField } from '@/app/media/pictures/PhotoField'
import { toast } from '@/app/ui/dialogs/toast'
import { TextField } from '@/app/ui/form/TextField'
import type { SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PictureEditor } from '@/modules/ticket-kit/media/PictureEditor'
import { useBoxPictures } from './useBoxPictures'

const MOST_PICTURES = 5
/**
 * Used for the photo field and for the empty tile that stands in when no children are given.
 */
export const PHOTO_SIZE = 67
const LONGEST_PLACE = 200
const NOTICE_SECONDS = 3

/** What the service has of it; nothing of a new one. */
type Stored = Omit<SwitchBoxReply, 'Id'>

/**
 * Missing texts become empty strings. The stored box and the newest one both pass through here, so
 * edits can be laid over either.
 */
const textsOf = ({ Name, Number, Location }: Stored) => ({
  name: Name ?? '',
  number: Number ?? '',
  location: Location ?? '',
})

/** The phone keeps what was entered under two names. */
export const draftNames = (box: string) =>
  [`asset box ${box}`, `asset box pictures ${box}`] as const

type FormProps = SceneProps & {
  readonly title: string
  readonly box: Stored
  /**
   * The first name is for the texts, the second for the pictures.
   */
  readonly names: ReturnType<typeof draftNames>
  /** `withEntries` lays what was entered over the box as the service has it now. */
  readonly save: (withEntries: (newest: Stored) => BoxRecord) => Promise<boolean>
  /**
   * Runs after both drafts are forgotten.
   */
  readonly onOver?: () => void
  /** The present photo, where there can be one. */
  readonly children?: ReactNode
}

/** What a distribution box is called, what it looks like, and how to find it. */
export function BoxForm({ title, box, names, save, onOver, children, ...screen }: FormProps) {
  const { values, edits, change, isUnsaved, forget } = useEdits(names[0], textsOf(box))
  const { name, number, location } = values
  const pictures = useBoxPictures(names[1], box)

  // False means that nothing was saved; EditorScreen then doesn't call `onOver`, and the entries
  // stay.
  async function saveEntries(): Promise<boolean> {
    const isSaved = await save(newest => {
      // Edits win, and other fields keep what the service has now: with only the name edited to B,
      // a number that has meanwhile become 12 is sent as 12.
      const texts = { ...textsOf(newest), ...edits }
      return {
        Name: texts.name,
        Number: texts.number,
        Location: texts.location,
        ...pictures.savedIn(newest),
      }
    })
    // Failed uploads don't undo a save. The user is told, and true still goes back, so the editor
    // ends as after any other save.
    if (isSaved && pictures.hasFailed) {
      toast.showTip('有图片上传失败，未保存', undefined, NOTICE_SECONDS)
    }
    return isSaved
  }
  // Saving stays disabled until the pictures are settled and all three texts hold more than
  // blanks; '  ' counts as empty. A change to the pictures alone is enough to count as unsaved.
  return (
    <EditorScreen
      {...screen}
      title={title}
      save={saveEntries}
      isComplete={pictures.isSettled && [name, number, location].every(text => text.trim() !== '')}
      isUnsaved={isUnsaved || pictures.isChanged}
      onOver={() => {
        // Reached after a successful save, and also handed to the question asked on leaving.
        forget()
        pictures.forget()
        onOver?.()
      }}
    >
      <PhotoField list={pictures.photo} label="照片" size={PHOTO_SIZE} testID="assets.edit.photo">
        {children ?? <PictureTile width={PHOTO_SIZE} height={PHOTO_SIZE} />}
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

const styles = amStyleProxy(() =>
  StyleSheet.create({
    places: { paddingVertical: 16, backgroundColor: appTheme.vhBgContainer },
  }),
)
