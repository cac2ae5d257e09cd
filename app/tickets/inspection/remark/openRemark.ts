import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { RemarkInputs } from './RemarkPage'

const RemarkPage = lazyScreen(() => import('./RemarkPage'), 'RemarkPage')

export const openRemark = (navigation: Navigation, passProps: RemarkInputs): void =>
  pushScene(navigation, { id: 'patrol_item_remark', component: RemarkPage, passProps })
