/*
 * Pushes the panel's ledger editor with the node's inputs as passProps. The static import is a
 * type alone; the component is imported dynamically.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { PanelInputs } from './panel/PanelInfoEditor'

const PanelInfoEditor = lazyScreen(() => import('./panel/PanelInfoEditor'), 'PanelInfoEditor')

export const openPanelEditor = (navigation: Navigation, passProps: PanelInputs): void =>
  pushScene(navigation, { id: 'asset_name_edit', component: PanelInfoEditor, passProps })
