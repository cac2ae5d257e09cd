/*
 * Pushes the asset picker as a scene with the caller's inputs; the picker's module is named at run
 * time just inside the lazy import.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { AssetPickerInputs } from './AssetPicker'

const AssetPicker = lazyScreen(() => import('./AssetPicker'), 'AssetPicker')

export const openAssetPicker = (navigation: Navigation, passProps: AssetPickerInputs): void =>
  pushScene(navigation, { id: 'ticket_assets', component: AssetPicker, passProps })
