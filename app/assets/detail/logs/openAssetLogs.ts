/*
 * Opens the field logs of a node as a scene.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { AssetLogsInputs } from './AssetLogList'

/**
 * Made once for the module, so that each opening pushes the same component.
 */
const AssetLogList = lazyScreen(() => import('./AssetLogList'), 'AssetLogList')

/** Opens what people have noted at a node. */
export const openAssetLogs = (navigation: Navigation, passProps: AssetLogsInputs): void =>
  pushScene(navigation, { id: 'assets_log', component: AssetLogList, passProps })
