/*
 * Opens the executor editor as a scene, with its code behind a dynamic import; the editor's own
 * module is otherwise imported for its types only.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { ExecutorInputs } from './ExecutorEditor'

const ExecutorEditor = lazyScreen(() => import('./ExecutorEditor'), 'ExecutorEditor')

export const openExecutorEditor = (navigation: Navigation, passProps: ExecutorInputs): void =>
  pushScene(navigation, { id: 'ticket_select_executors', component: ExecutorEditor, passProps })
