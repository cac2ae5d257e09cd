import type { ReactNode } from 'react'
import { Keyboard } from 'react-native'
import { emitAppEvent } from '@/app/core/common/appEvents'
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
  /** False when it was not saved, and the user knows why. */
  readonly save: () => Promise<boolean>
  /** What was entered is saved, or given up. */
  readonly onOver?: () => void
  readonly children: ReactNode
}

/** The frame of the editors of assets, which close once the service has taken the change. */
export function EditorScreen(props: Props) {
  const { navigation, route, title, isComplete, isUnsaved, save, onOver, children } = props
  const leave = useLeaveQuestion(isUnsaved, onOver)
  const saveAndClose = useSaveAndClose()
  const paddingBottom = useRoomBelow()

  function finish() {
    Keyboard.dismiss()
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
        {children}
      </KeyboardScrollView>
    </Screen>
  )
}
