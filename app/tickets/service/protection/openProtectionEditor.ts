/*
 * Pushes the editor for one side as a scene of its own. The editor's module is imported through a
 * function, and only its type directly, so this file does not load it up front.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { ProtectionInputs } from './ProtectionValueEditor'

const ProtectionValueEditor = lazyScreen(
  () => import('./ProtectionValueEditor'),
  'ProtectionValueEditor',
)

/** Records how the protection of one side is set. */
export const openProtectionEditor = (navigation: Navigation, passProps: ProtectionInputs): void =>
  pushScene(navigation, {
    id: 'protection_value_edit',
    component: ProtectionValueEditor,
    passProps,
  })
