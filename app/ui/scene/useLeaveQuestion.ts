import { useEffect } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { useScene } from './scene'
import { markUnsaved } from './unsavedWork'

/**
 * The way back from a screen, for its `onBack`: what was entered is not dropped without a question.
 * `onGivenUp` is told when the user drops it.
 */
export function useLeaveQuestion(isUnsaved: boolean, onGivenUp?: () => void): () => void {
  const { navigation } = useScene()

  useEffect(() => {
    if (!isUnsaved) return
    const forget = markUnsaved()
    // The swipe from the edge would not ask.
    navigation.setOptions?.({ gestureEnabled: false })
    return () => {
      forget()
      navigation.setOptions?.({ gestureEnabled: true })
    }
  }, [navigation, isUnsaved])

  const giveUp = () => {
    onGivenUp?.()
    navigation.pop()
  }
  return () => {
    if (!isUnsaved) return navigation.pop()
    modalAlert.alert(localStr('app_leave_unsaved'), '', [
      { text: localStr('app_stay') },
      { text: localStr('app_leave'), onPress: giveUp },
    ])
  }
}
