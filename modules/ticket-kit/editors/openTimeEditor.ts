/*
 * Opens the time editor as a scene; the second argument of `lazyScreen` has to match the name that
 * `TimeEditor.tsx` exports.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { TimeInputs } from './TimeEditor'

const TimeEditor = lazyScreen(() => import('./TimeEditor'), 'TimeEditor')

export const openTimeEditor = (navigation: Navigation, passProps: TimeInputs): void =>
  pushScene(navigation, { id: 'ticket_select_time', component: TimeEditor, passProps })
