/*
 * Pushes the signature screen under the fixed id "ticket_sign"; its module is imported lazily, and
 * the inputs pass through unchanged.
 */
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { SignatureInputs } from './SignaturePage'

const SignaturePage = lazyScreen(() => import('./SignaturePage'), 'SignaturePage')

export const openSignature = (navigation: Navigation, passProps: SignatureInputs): void =>
  pushScene(navigation, { id: 'ticket_sign', component: SignaturePage, passProps })
