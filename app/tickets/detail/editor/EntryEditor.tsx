import { useEffect, useEffectEvent, useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import type { PictureEntry } from '@/app/offline/records/ticketRecords'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import type { StorePicture } from '@/modules/ticket-kit/media/ticketMedia'
import { usePictureList } from '@/modules/ticket-kit/media/usePictureList'
import { useRoomBelow } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { EntryPictureEditor, type EntryPictureInputs } from './EntryPictureEditor'
import { ofEntry, toEntries } from './entryPictures'

/** What an editor edits: the text of a log, a message or a remark, with its pictures. */
export type Entry = {
  readonly text: string
  readonly pictures: readonly PictureEntry[]
}

type Props = SceneProps & {
  readonly title: string
  readonly placeholder: string
  readonly entry: Entry
  /** The phone keeps under it what is not saved yet. */
  readonly draftName: string
  /** Why the entry can only be read, where that is so; with an empty text, nothing is said. */
  readonly lock?: string
  /** Where new pictures go, and how many there can be. Without it, the entry has a text alone. */
  readonly album?: { readonly store: StorePicture } & EntryPictureInputs
  /** Why this can't be saved yet. */
  readonly objection: (entry: Entry) => string | undefined
  /** False when it was not saved, and the user knows why. */
  readonly save: (entry: Entry) => Promise<boolean>
  /** Below the text. */
  readonly children?: ReactNode
}

const NO_STORE: StorePicture = async () => 'failed'

/** The editor of logs, messages and remarks: a text with pictures and files. */
export function EntryEditor(props: Props) {
  const { navigation, route, title, draftName, entry } = props
  const { draft, isRead, ...kept } = useKeptDraft<Entry>(draftName)
  const [isOpen, setOpen] = useState(false)
  // From here on, the form itself knows best what has been entered.
  if (isRead && !isOpen) setOpen(true)
  if (!isOpen) return <Screen {...{ navigation, route, title }} />
  return (
    <EntryForm {...props} {...kept} start={props.lock === undefined ? (draft ?? entry) : entry} />
  )
}

type FormProps = Props & {
  readonly start: Entry
  readonly keep: (entry: Entry) => void
  readonly forget: () => void
}

function EntryForm(props: FormProps) {
  const { navigation, route, title, placeholder, lock, album, children } = props
  const { entry, start, keep, forget, objection, save } = props
  const isLocked = lock !== undefined
  const [text, setText] = useState(start.text)
  const list = usePictureList(start.pictures.map(ofEntry), album?.store ?? NO_STORE)
  const pictures = toEntries(list.pictures)
  const isChanged =
    text !== entry.text ||
    list.entries.length !== entry.pictures.length ||
    pictures.some((picture, index) => picture !== entry.pictures[index])
  const leave = useLeaveQuestion(isChanged, forget)
  const saveAndClose = useSaveAndClose()
  const roomBelow = useRoomBelow()

  const keepEntry = useEffectEvent(() => {
    if (isChanged) keep({ text, pictures })
    else forget()
  })
  const keys = pictures.map(({ PictureId }) => PictureId).join()
  useEffect(() => keepEntry(), [text, keys])

  const submit = () => {
    const why = objection({ text, pictures })
    if (why) return modalAlert.alert('', why)
    void saveAndClose(async () => {
      const isSaved = await save({ text, pictures })
      if (isSaved) forget()
      return isSaved
    })
  }
  return (
    <Screen
      {...{ navigation, route, title }}
      onBack={leave}
      actions={[
        {
          label: '提交',
          testID: 'entry.save',
          isShown: !isLocked,
          isDisabled: !list.isComplete,
          onPress: submit,
        },
      ]}
    >
      <KeyboardScrollView contentContainerStyle={{ paddingBottom: 24 + roomBelow }}>
        <View style={styles.paper}>
          {isLocked ? (
            <PlainText testID="entry.text" selectable style={styles.text}>
              {text}
            </PlainText>
          ) : (
            <PlainTextInput
              testID="entry.text"
              multiline
              autoFocus
              value={text}
              onChangeText={setText}
              placeholder={placeholder}
              placeholderTextColor={appTheme.vhTextDisabled}
              style={[styles.text, styles.field]}
            />
          )}
          {children}
        </View>
        {album && <EntryPictureEditor {...album} list={list} lock={lock} />}
      </KeyboardScrollView>
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    paper: { backgroundColor: appTheme.vhBgContainer },
    text: {
      ...textRoles.body,
      padding: 16,
      color: appTheme.vhTextPrimary,
    },
    field: { minHeight: 160, textAlignVertical: 'top' },
  }),
)
