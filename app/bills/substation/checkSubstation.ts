import type { Substation } from '@/app/core/session/substation'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { Navigation } from '@/app/ui/scene/scene'
import { openSubstations } from './openSubstations'

/** Asks a user without a substation to choose one. Asked for again, it stays one question. */
export function checkSubstation(navigation: Navigation, substation?: Substation | null): void {
  if (substation) return
  modalAlert.alert(
    '',
    '为了您的正常使用，请先选择所在变电所',
    [{ text: '前往设置', onPress: () => openSubstations(navigation) }],
    { cancelable: false },
  )
}
