/*
 * Pushes the plain name editor, which gets its `rename` action in passProps. The component itself
 * is imported dynamically, through lazyScreen.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { NameInputs } from './name/AssetNameEdit'

const AssetNameEdit = lazyScreen(() => import('./name/AssetNameEdit'), 'AssetNameEdit')

export const openNameEditor = (navigation: Navigation, passProps: NameInputs): void =>
  pushScene(navigation, { id: 'asset_name_edit', component: AssetNameEdit, passProps })
