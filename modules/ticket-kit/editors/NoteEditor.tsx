import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { PictureEditor } from '@/modules/ticket-kit/media/PictureEditor'
import type { StorePicture, TicketMedia } from '@/modules/ticket-kit/media/ticketMedia'
import type { TicketPicture } from '@/modules/ticket-kit/media/ticketPicture'
import { usePictureList } from '@/modules/ticket-kit/media/usePictureList'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'
import { useRoomBelow } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'

export type Note = {
  readonly content: string
  readonly pictures: readonly TicketPicture[]
}

export type NoteInputs = {
  readonly title: string
  readonly note: Note
  readonly media: TicketMedia
  /** Where a picture goes as soon as it is added. */
  readonly store: StorePicture
  /** False when the note was not saved, and the user knows why. */
  readonly save: (note: Note) => Promise<boolean>
}

const isSame = (one: Note, other: Note): boolean =>
  one.content === other.content &&
  one.pictures.length === other.pictures.length &&
  one.pictures.every((picture, index) => picture === other.pictures[index])

/** A text with pictures: the log of a ticket, or the remark on an item of its job. */
export function NoteEditor({
  title,
  note,
  media,
  store,
  save,
  ...screen
}: SceneProps & NoteInputs) {
  const [content, setContent] = useState(note.content)
  const list = usePictureList(note.pictures, store)
  const leave = useLeaveQuestion(!isSame(note, { content, pictures: list.pictures }))
  const saveAndClose = useSaveAndClose()
  const room = useRoomBelow()
  return (
    <PicturesContext value={media.pictures}>
      <Screen
        {...screen}
        title={title}
        onBack={leave}
        actions={[
          {
            label: localStr('lang_toolbar_submit'),
            onPress: () => void saveAndClose(() => save({ content, pictures: list.pictures })),
            isDisabled: content.trim() === '' || !list.isComplete,
            testID: 'note.save',
          },
        ]}
      >
        <KeyboardScrollView contentContainerStyle={{ paddingBottom: 24 + room }}>
          <PlainTextInput
            testID="note.text"
            multiline
            autoFocus
            value={content}
            onChangeText={setContent}
            placeholder={localStr('lang_ticket_filter_input')}
            placeholderTextColor={appTheme.vhTextDisabled}
            style={styles.text}
          />
          <PictureEditor list={list} />
        </KeyboardScrollView>
      </Screen>
    </PicturesContext>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    text: {
      ...textRoles.body,
      minHeight: 160,
      marginBottom: 16,
      padding: 16,
      textAlignVertical: 'top',
      color: appTheme.vhTextPrimary,
      backgroundColor: appTheme.vhBgContainer,
    },
  }),
)
