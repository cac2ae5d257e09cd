/*
 * Pushes the screen of a place, whose module is imported through a function and not together with
 * this one.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { AssetInputs } from './AssetScreen'

const AssetScreen = lazyScreen(() => import('./AssetScreen'), 'AssetScreen')

export const openAsset = (navigation: Navigation, passProps: AssetInputs): void =>
  pushScene(navigation, { id: 'device_detail', component: AssetScreen, passProps })
