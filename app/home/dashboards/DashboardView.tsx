/*
 * Loads a dashboard's layout and draws its widgets under a bar that sets their period. The layout
 * and the number of recent days arrive as one answer. Until the user picks a period, it is worked
 * out from those days and the present date, and every widget gets the same one.
 */
import dayjs from 'dayjs'
import { useCallback, useMemo, useState } from 'react'
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { askService } from '@/app/core/net/askService'
import { defaultFetch } from '@/app/core/net/networkClient'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { recentDays, widgetsOf, type LayoutModule, type Period } from './dashboardRules'
import { useToday } from '../useToday'
import { PeriodBar } from './PeriodBar'
import { WidgetCard } from './WidgetCard'

const LAYOUT = '/bff/zt/rest/getDashboardViewLayout'

async function loadDashboard(dashboardId: Id) {
  const url = `${LAYOUT}?dashboardId=${encodeURIComponent(dashboardId)}`
  // Both are asked at once. A failed layout fails the whole load, while a failed setting leaves
  // days undefined.
  const [layout, days] = await Promise.all([
    defaultFetch<{ layoutModules?: readonly LayoutModule[] | null } | null>({ url, verb: 'get' }),
    // Without the setting, the dashboard begins with today.
    askService('getRecentDays', { dashboardId }).catch(() => undefined),
  ])
  return { widgets: widgetsOf(recordsIn(layout, 'layoutModules')), days }
}

/** The widgets of one dashboard, all about the same days. */
export function DashboardView({ id }: { readonly id: Id }) {
  const load = useCallback(() => loadDashboard(id), [id])
  const answer = useOnlineAnswer(load)
  // Once set, it outranks the recent days, so a new day no longer moves the period.
  const [chosen, choose] = useState<Period>()
  const days = answer.data?.days
  const today = useToday()
  // Gives the same object until the setting or the date changes, so the widgets don't get a new
  // period with each render.
  const recent = useMemo(() => recentDays(days, dayjs(today)), [days, today])
  const period = chosen ?? recent
  return (
    <AnswerView {...answer}>
      {({ widgets }) =>
        widgets.length > 0 ? (
          <>
            <PeriodBar period={period} onChange={choose} />
            {widgets.map(widget => (
              <WidgetCard key={widget.id} widget={widget} period={period} />
            ))}
          </>
        ) : (
          <EmptyView />
        )
      }
    </AnswerView>
  )
}
