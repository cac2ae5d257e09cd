import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { openAppSettings } from '@/platform/links'

/** The texts that say what was refused. */
export type Refusal =
  | 'lang_image_picker_accept_msg'
  | 'lang_image_picker_access_storage'
  | 'lang_image_picker_read_storage'
  | 'lang_image_picker_access_photos'

/** After a refusal, only the phone's settings can grant the permission. */
export const offerSettings = (refusal: Refusal): void =>
  modalAlert.alert(localStr(refusal), '', [
    { text: localStr('lang_image_picker_cancel') },
    { text: localStr('lang_image_picker_accept'), onPress: () => void openAppSettings() },
  ])
