import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { MessageEditorInputs } from './MessageEditor'

const MessageEditor = lazyScreen(() => import('./MessageEditor'), 'MessageEditor')

export const openMessageEditor = (navigation: Navigation, passProps: MessageEditorInputs): void =>
  pushScene(navigation, { id: 'ticket_log_edit', component: MessageEditor, passProps })
