import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { AssetLogInputs } from './AssetLogEdit'

const AssetLogEdit = lazyScreen(() => import('./AssetLogEdit'), 'AssetLogEdit')

/** Lists that show the logs hear of a change by themselves. */
export const openAssetLog = (navigation: Navigation, passProps: AssetLogInputs): void =>
  pushScene(navigation, { id: 'asset_log_edit', component: AssetLogEdit, passProps })
