import { useEffect, useRef } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { closeAlert, modalAlert, openAlerts, type OpenAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from './scene'
import { markUnsaved } from './unsavedWork'
import { useNoSwipeBack } from './useNoSwipeBack'

export const askToLeave = (leave: () => void): void =>
  modalAlert.alert(localStr('app_leave_unsaved'), '', [
    { text: localStr('app_stay') },
    { text: localStr('app_leave'), onPress: leave },
  ])

/**
 * The way back from a screen, for its `onBack`: what was entered is not dropped without a question.
 * `onGivenUp` is told when the user drops it. `ask` is for a screen with a question of its own.
 */
export function useLeaveQuestion(
  isUnsaved: boolean,
  onGivenUp?: () => void,
  ask = askToLeave,
): () => void {
  const { navigation } = useScene()
  const question = useRef<readonly OpenAlert[]>([])

  useEffect(() => {
    if (!isUnsaved) return
    const unmark = markUnsaved()
    return () => {
      unmark()
      // If a save succeeds meanwhile, the question must not stay open over the next screen.
      for (const { id } of question.current) closeAlert(id)
    }
  }, [isUnsaved])
  // The swipe from the edge would not ask.
  useNoSwipeBack(isUnsaved)

  const giveUp = () => {
    onGivenUp?.()
    navigation.pop()
  }
  return () => {
    if (!isUnsaved) return navigation.pop()
    const before = openAlerts.get()
    ask(giveUp)
    question.current = openAlerts.get().filter(alert => !before.includes(alert))
  }
}
