/*
 * Pushes the editor of a switch box, whose component is imported dynamically. NewBoxEditor has the
 * same scene id but an opener of its own.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { SwitchBoxInputs } from './box/SwitchBoxEditor'

const SwitchBoxEditor = lazyScreen(() => import('./box/SwitchBoxEditor'), 'SwitchBoxEditor')

export const openSwitchBoxEditor = (navigation: Navigation, passProps: SwitchBoxInputs): void =>
  pushScene(navigation, { id: 'switch_box_edit', component: SwitchBoxEditor, passProps })
