import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { LogEditorInputs } from './ServiceLogEditor'

const ServiceLogEditor = lazyScreen(() => import('./ServiceLogEditor'), 'ServiceLogEditor')

/** Writes an inspection log, or changes one. */
export const openServiceLogEditor = (navigation: Navigation, passProps: LogEditorInputs): void =>
  pushScene(navigation, { id: 'service_log_edit', component: ServiceLogEditor, passProps })
