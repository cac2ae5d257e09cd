import type { Substation } from '@/app/core/session/appActions'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { Navigation } from '@/app/ui/scene/scene'
import { detailDoors } from './detailDoors'

/** Asks a user without a substation to choose one. Asked for again, it stays one question. */
export function checkSubstation(navigation: Navigation, substation?: Substation | null): void {
  if (substation) return
  const choose = () => detailDoors.substations(navigation, {})
  modalAlert.alert(
    '',
    '为了您的正常使用，请先选择所在变电所',
    [{ text: '前往设置', onPress: choose }],
    { cancelable: false },
  )
}
