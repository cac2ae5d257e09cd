import { useEffect } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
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

  useEffect(() => (isUnsaved ? markUnsaved() : undefined), [isUnsaved])
  // The swipe from the edge would not ask.
  useNoSwipeBack(isUnsaved)

  const giveUp = () => {
    onGivenUp?.()
    navigation.pop()
  }
  return () => {
    if (isUnsaved) ask(giveUp)
    else navigation.pop()
  }
}
