import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

const SubstationSelectPage = lazyScreen(
  () => import('./SubstationSelectPage'),
  'SubstationSelectPage',
)

export const openSubstations = (navigation: Navigation): void =>
  pushScene(navigation, { id: 'substation_list', component: SubstationSelectPage })
