import { useCallback, useState } from 'react'
import { listIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { defaultFetch } from '@/app/core/net/networkClient'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { recentDays, widgetsOf, type LayoutModule, type Period } from './dashboardRules'
import { PeriodBar } from './PeriodBar'
import { WidgetCard } from './WidgetCard'

const LAYOUT = '/bff/zt/rest/getDashboardViewLayout'

async function loadDashboard(dashboardId: Id) {
  const url = `${LAYOUT}?dashboardId=${encodeURIComponent(dashboardId)}`
  const [layout, days] = await Promise.all([
    defaultFetch<{ layoutModules?: readonly LayoutModule[] | null }>({ url, verb: 'get' }),
    // Without the setting, the dashboard begins with today.
    askService('getRecentDays', { dashboardId }).catch(() => undefined),
  ])
  return { widgets: widgetsOf(listIn(layout, 'layoutModules')), period: recentDays(days) }
}

/** The widgets of one dashboard, all about the same days. */
export function DashboardView({ id }: { readonly id: Id }) {
  const load = useCallback(() => loadDashboard(id), [id])
  const answer = useOnlineAnswer(load)
  const [chosen, choose] = useState<Period>()
  return (
    <AnswerView {...answer}>
      {({ widgets, period }) =>
        widgets.length > 0 ? (
          <>
            <PeriodBar period={chosen ?? period} onChange={choose} />
            {widgets.map(widget => (
              <WidgetCard key={widget.id} widget={widget} period={chosen ?? period} />
            ))}
          </>
        ) : (
          <EmptyView />
        )
      }
    </AnswerView>
  )
}
