import { localFormatStr, localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

/** Tells how many changes would be lost, and answers whether the user wants to go on. */
export function askLosingWork(
  text: 'app_unsent_logout' | 'app_unsent_switch',
  count: number,
): Promise<boolean> {
  return new Promise(resolve => {
    const cancel = {
      text: localStr('lang_image_picker_cancel'),
      onPress: () => resolve(false),
    }
    const goOn = { text: localStr('app_delete_and_go_on'), onPress: () => resolve(true) }
    modalAlert.alert('', localFormatStr(text, count), [cancel, goOn], { cancelable: false })
  })
}
