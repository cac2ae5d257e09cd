/*
 * Pushes the building editor as a scene. Only its input type is imported statically; the component
 * comes through the dynamic import given to lazyScreen.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { BuildingInputs } from './regions/BuildingEditor'

const BuildingEditor = lazyScreen(() => import('./regions/BuildingEditor'), 'BuildingEditor')

export const openBuildingEditor = (navigation: Navigation, passProps: BuildingInputs): void =>
  pushScene(navigation, { id: 'asset_name_edit', component: BuildingEditor, passProps })
