import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { trackOpening } from '@/app/ui/scene/trackOpening'
import type { LogEditorInputs } from './LogEditor'

const LogEditor = lazyScreen(() => import('./LogEditor'), 'LogEditor')

/** Lists that show the logs hear of a change by themselves. `from` is for the report only. */
export function openLogEditor(
  navigation: Navigation,
  passProps: LogEditorInputs,
  from?: '工单详情',
): void {
  const event = passProps.log ? 'App_ViewTicketLogDetail' : 'App_ClickAddTicketLog'
  trackOpening(navigation, event, { ...passProps.traceAddLogData, from })
  pushScene(navigation, { id: 'ticket_log_edit', component: LogEditor, passProps })
}
