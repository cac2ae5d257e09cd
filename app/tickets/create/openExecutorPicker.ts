import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { ExecutorPickerInputs } from './ExecutorPicker'

const ExecutorPicker = lazyScreen(() => import('./ExecutorPicker'), 'ExecutorPicker')

export const openExecutorPicker = (navigation: Navigation, passProps: ExecutorPickerInputs): void =>
  pushScene(navigation, { id: 'ticket_users', component: ExecutorPicker, passProps })
