/*
 * Pushes the scan page under an id that the caller chooses.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { ScanInputs } from './ScanView'

/**
 * Above, ScanInputs is imported as a type alone; importing a value from there would load the
 * page's module early.
 */
const ScanView = lazyScreen(() => import('./ScanView'), 'ScanView')

/** The id is the route's, for example "scan_from_device_list". */
export const openScanner = (navigation: Navigation, id: string, passProps: ScanInputs): void =>
  pushScene(navigation, { id, component: ScanView, passProps })
