import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { NodeDocumentsInputs } from './NodeDocuments'

const NodeDocuments = lazyScreen(() => import('./NodeDocuments'), 'NodeDocuments')

/** Opens the documents of a node. */
export const openDocuments = (navigation: Navigation, passProps: NodeDocumentsInputs): void =>
  pushScene(navigation, { id: 'assets_singlePhotos', component: NodeDocuments, passProps })
