import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { PreviewInputs } from './PhotoPreview'

const PhotoPreview = lazyScreen(() => import('./PhotoPreview'), 'PhotoPreview')

/** Shows photos full screen. The id is the route's, for example "photo_show". */
export const openPhotos = (navigation: Navigation, id: string, passProps: PreviewInputs): void =>
  pushScene(navigation, { id, component: PhotoPreview, passProps })
