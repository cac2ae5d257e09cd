/*
 * Pushes the photo picker as a scene of its own. The picker's module is imported lazily; only its
 * input type is named up front.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { PickerInputs } from './ImagePicker'

const ImagePicker = lazyScreen(() => import('./ImagePicker'), 'ImagePicker')

/** Lets the user choose photos, or take one. */
export const openImagePicker = (navigation: Navigation, passProps: PickerInputs): void =>
  pushScene(navigation, { id: 'imagePicker', component: ImagePicker, passProps })
