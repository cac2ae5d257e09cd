import type { ReactNode } from 'react'
import { Keyboard } from 'react-native'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { toast } from '@/app/ui/dialogs/toast'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { useRoomBelow } from '@/platform/edges'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'

type Props = SceneProps & {
  readonly title: string
  readonly isComplete: boolean
  readonly isUnsaved: boolean
  /** Says why this can't be saved as it is. */
  readonly objection?: () => string | undefined
  /** False when it was not saved, and the user knows why. */
  readonly save: () => Promise<boolean>
  /** What was entered is saved, or given up. */
  readonly onOver?: () => void
  readonly children: ReactNode
}

const NOTICE_SECONDS = 2

/** The frame of the editors of assets, which close once the service has taken the change. */
export function EditorScreen(props: Props) {
  const { navigation, route, title, isComplete, isUnsaved, objection, save, onOver } = props
  const leave = useLeaveQuestion(isUnsaved, onOver)
  const saveAndClose = useSaveAndClose()
  const paddingBottom = useRoomBelow()

  function finish() {
    Keyboard.dismiss()
    const why = objection?.()
    if (why) return toast.showTip(why, undefined, NOTICE_SECONDS)
    void saveAndClose(async () => {
      const isSaved = await save()
      if (isSaved) {
        onOver?.()
        emitAppEvent('dataChanged')
      }
      return isSaved
    })
  }
  return (
    <Screen
      {...{ navigation, route, title }}
      onBack={leave}
      actions={[
        { label: '完成', testID: 'assets.edit.save', isDisabled: !isComplete, onPress: finish },
      ]}
    >
      <KeyboardScrollView contentContainerStyle={{ flexGrow: 1, paddingBottom }}>
        {props.children}
      </KeyboardScrollView>
    </Screen>
  )
}
