import { useRef } from 'react'
import { reasonOf } from '@/app/core/common/reasonOf'
import { localStr } from '@/app/core/texts/localization'
import { toast } from '@/app/ui/dialogs/toast'
import { useScene } from './scene'

/**
 * Saves behind a spinner, and closes the screen if that succeeds, or what `onClose` closes on it. A
 * second tap does nothing.
 */
export function useSaveAndClose(onClose?: () => void) {
  const { navigation, showSpinner, hideHud } = useScene()
  const isSaving = useRef(false)

  return async (save: () => Promise<boolean>): Promise<void> => {
    if (isSaving.current) return
    isSaving.current = true
    showSpinner()
    const isSaved = await save().catch(error => {
      console.warn('Something was not saved.', error)
      toast.showError(reasonOf(error) || localStr('app_save_failed'), undefined, 2)
      return false
    })
    hideHud()
    // While the screen slides out, it still takes taps: those must not save once more.
    isSaving.current = isSaved && !onClose
    if (!isSaved) return
    if (onClose) onClose()
    else navigation.pop()
  }
}
