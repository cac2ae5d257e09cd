import type { Id } from '@/app/core/common/id'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const SelectPartnerView = lazyScreen(() => import('./SelectPartnerView'), 'SelectPartnerView')

type Inputs = { readonly selectedCustomer?: Id; readonly selectedTenant?: Id }

/** The choice of another customer, with a way back to the screen that it lies on. */
export const openCustomers = (navigation: Navigation, inputs: Inputs, id = 'SelectPartner'): void =>
  pushScene(navigation, {
    id,
    component: SelectPartnerView,
    passProps: { ...inputs, showBack: true },
  })
