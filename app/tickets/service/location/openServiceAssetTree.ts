import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { AssetTreeInputs } from './ServiceAssetTree'

const ServiceAssetTree = lazyScreen(() => import('./ServiceAssetTree'), 'ServiceAssetTree')

/** Chooses the room or panel where something was found. */
export const openServiceAssetTree = (navigation: Navigation, passProps: AssetTreeInputs): void =>
  pushScene(navigation, { id: 'service_asset_tree', component: ServiceAssetTree, passProps })
