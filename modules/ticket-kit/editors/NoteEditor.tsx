import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { inTime } from '@/app/core/net/inTime'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { appPictures } from '@/app/media/cache/pictureCache'
import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import type { StorePicture } from '@/app/media/pictures/ticketPicture'
import { usePictureList } from '@/app/media/pictures/usePictureList'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { PictureEditor, type PictureRules } from '@/modules/ticket-kit/media/PictureEditor'
import { keepCopy, type TicketMedia } from '@/modules/ticket-kit/media/ticketMedia'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'
import { useRoomBelow } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import {
  beginTry,
  isOfThisRun,
  isSame,
  ofDraft,
  storedPictures,
  type FirstTry,
  type KeptNote,
  type Note,
  type NoteDraft,
} from './noteDrafts'

/** What the saving of a note and its editor tell each other. */
export type Saving = {
  /** This phone has queued the note: its draft would offer it once more. */
  readonly noteQueued: () => void
  /**
   * For a new note that nothing queues. Answers what its first try knew, also after the app's end;
   * `askIds` tells the first one which notes there are.
   */
  readonly firstTry: (
    askIds: () => Promise<readonly string[]>,
  ) => Promise<FirstTry & { readonly isResumed: boolean }>
}

export type NoteInputs = {
  readonly title: string
  readonly placeholder?: string
  readonly note: Note
  /** The phone keeps under it what is not saved yet: the camera may cost the app its place in memory. */
  readonly draftName: string
  /** For a ticket module, which has its own picture cache. */
  readonly media?: TicketMedia
  /** Where a picture goes as soon as it is added. Without it, the note has a text alone. */
  readonly store?: StorePicture
  readonly pictureRules?: PictureRules
  /** Why the note can only be read, where that is so; with an empty text, nothing is said. */
  readonly lock?: string
  /** Says why this can't be saved yet. Without it, a note needs a text. */
  readonly objection?: (note: Note) => string | undefined
  /** False when the note was not saved, and the user knows why. */
  readonly save: (note: Note, saving: Saving) => Promise<boolean>
  /** Below the text. */
  readonly children?: ReactNode
}

const NO_STORE: StorePicture = async () => 'failed'

/** A text with pictures: the log of a ticket, a message, or the remark on an item of its job. */
export function NoteEditor(props: SceneProps & NoteInputs) {
  const { navigation, route, title, draftName, note, lock } = props
  const { draft, isRead, ...kept } = useKeptDraft<NoteDraft>(draftName)
  const [isOpen, setOpen] = useState(false)
  // From here on, the form itself knows best what has been entered.
  if (isRead && !isOpen) setOpen(true)
  if (!isOpen) return <Screen {...{ navigation, route, title }} />
  const start = draft && lock === undefined ? ofDraft(draft) : note
  return <NoteForm {...props} {...kept} start={start} />
}

type FormProps = SceneProps &
  NoteInputs & {
    readonly start: KeptNote
    readonly keep: (note: KeptNote) => void
    readonly forget: () => void
    readonly untilStored: () => Promise<void>
  }

function NoteForm(props: FormProps) {
  const { navigation, route, title, placeholder, note, start, media, store, lock } = props
  const { objection, save, keep, forget } = props
  const isLocked = lock !== undefined
  const [content, setContent] = useState(start.content)
  const list = usePictureList(start.pictures, store ?? NO_STORE, keepCopy)
  const { pictures, resume } = list
  const isDraft = start !== note
  useEffect(() => {
    if (isDraft) resume()
  }, [isDraft, resume])
  const isChanged = !isSame(note, { content, pictures })
  const leave = useLeaveQuestion(isChanged, forget)
  const saveAndClose = useSaveAndClose()

  const firstTry = useRef(start.firstTry)
  const keepNote = () => {
    // What is only looked at must not cost the draft of another note.
    if (isLocked) return
    if (isChanged) keep({ content, pictures: storedPictures(list), firstTry: firstTry.current })
    else forget()
  }
  const keepNewest = useEffectEvent(keepNote)
  useEffect(() => keepNewest(), [content, list.entries])

  const saving: Saving = {
    noteQueued: forget,
    async firstTry(askIds) {
      firstTry.current ??= beginTry(await inTime(askIds()))
      keepNote()
      // Should the app end now, its next run has to know of this try.
      await props.untilStored()
      return { ...firstTry.current, isResumed: !isOfThisRun(firstTry.current) }
    },
  }

  const submit = () => {
    const why = objection?.({ content, pictures })
    if (why) return modalAlert.alert('', why)
    void saveAndClose(async () => {
      const isSaved = await save({ content, pictures }, saving)
      if (isSaved) forget()
      else keepNote()
      return isSaved
    })
  }
  const room = useRoomBelow()
  return (
    <PicturesContext value={media?.pictures ?? appPictures}>
      <Screen
        {...{ navigation, route, title }}
        onBack={leave}
        actions={[
          {
            label: localStr('lang_toolbar_submit'),
            onPress: submit,
            isShown: !isLocked,
            isDisabled: (!objection && content.trim() === '') || !list.isComplete,
            testID: 'note.save',
          },
        ]}
      >
        <KeyboardScrollView contentContainerStyle={{ paddingBottom: 24 + room }}>
          <View style={styles.paper}>
            {isLocked ? (
              <PlainText testID="note.text" selectable style={styles.text}>
                {content}
              </PlainText>
            ) : (
              <PlainTextInput
                testID="note.text"
                multiline
                autoFocus
                value={content}
                onChangeText={setContent}
                placeholder={placeholder ?? localStr('lang_ticket_filter_input')}
                placeholderTextColor={appTheme.vhTextDisabled}
                style={[styles.text, styles.field]}
              />
            )}
            {props.children}
          </View>
          {store && <PictureEditor {...props.pictureRules} list={list} lock={lock} />}
        </KeyboardScrollView>
      </Screen>
    </PicturesContext>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    paper: { marginBottom: 16, backgroundColor: appTheme.vhBgContainer },
    text: { ...textRoles.body, padding: 16, color: appTheme.vhTextPrimary },
    field: { minHeight: 160, textAlignVertical: 'top' },
  }),
)
