/*
 * Pushes the editor for a new box under the scene id that the switch box editor uses too,
 * importing the component dynamically.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { NewBoxInputs } from './box/NewBoxEditor'

const NewBoxEditor = lazyScreen(() => import('./box/NewBoxEditor'), 'NewBoxEditor')

export const openNewBoxEditor = (navigation: Navigation, passProps: NewBoxInputs): void =>
  pushScene(navigation, { id: 'switch_box_edit', component: NewBoxEditor, passProps })
