import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { LogEditorInputs } from './LogEditor'

const LogEditor = lazyScreen(() => import('./LogEditor'), 'LogEditor')

/** Lists that show the logs hear of a change by themselves. */
export const openLogEditor = (navigation: Navigation, passProps: LogEditorInputs): void =>
  pushScene(navigation, { id: 'ticket_log_edit', component: LogEditor, passProps })
