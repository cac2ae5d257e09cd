/*
 * Opens the list of unsent tickets as a scene, whose module is brought in by a dynamic import.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const OfflineSyncView = lazyScreen(() => import('./OfflineSyncView'), 'OfflineSyncView')

export const openSyncList = (navigation: Navigation): void =>
  pushScene(navigation, { id: 'ticket_sync', component: OfflineSyncView })
