import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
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
import { usePictureList, type PictureList } from '@/modules/ticket-kit/media/usePictureList'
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
  /** The phone keeps under it what is not saved yet: the camera may cost the app its place in memory. */
  readonly draftName: string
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

/** What lies on this phone or at the service to stay. */
const storedPictures = ({ entries }: PictureList): readonly TicketPicture[] =>
  entries
    .filter(({ status }) => status === 'ready')
    .map(({ picture }) => (picture.key ? { ...picture, uri: undefined } : picture))

/** A text with pictures: the log of a ticket, or the remark on an item of its job. */
export function NoteEditor(props: SceneProps & NoteInputs) {
  const { navigation, route, title, draftName, note } = props
  const { draft, isRead, ...kept } = useKeptDraft<Note>(draftName)
  const [isOpen, setOpen] = useState(false)
  // From here on, the form itself knows best what has been entered.
  if (isRead && !isOpen) setOpen(true)
  if (!isOpen) return <Screen {...{ navigation, route, title }} />
  return <NoteForm {...props} {...kept} start={draft ?? note} />
}

type FormProps = SceneProps &
  NoteInputs & {
    readonly start: Note
    readonly keep: (note: Note) => void
    readonly forget: () => void
  }

function NoteForm(props: FormProps) {
  const { navigation, route, title, note, start, media, store, save, keep, forget } = props
  const [content, setContent] = useState(start.content)
  const list = usePictureList(start.pictures, store)
  const isChanged = !isSame(note, { content, pictures: list.pictures })
  const leave = useLeaveQuestion(isChanged, forget)
  const saveAndClose = useSaveAndClose()

  const keepNote = useEffectEvent(() => {
    if (isChanged) keep({ content, pictures: storedPictures(list) })
    else forget()
  })
  useEffect(() => keepNote(), [content, list.entries])

  const submit = () =>
    saveAndClose(async () => {
      const isSaved = await save({ content, pictures: list.pictures })
      if (isSaved) forget()
      return isSaved
    })
  const room = useRoomBelow()
  return (
    <PicturesContext value={media.pictures}>
      <Screen
        {...{ navigation, route, title }}
        onBack={leave}
        actions={[
          {
            label: localStr('lang_toolbar_submit'),
            onPress: () => void submit(),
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
