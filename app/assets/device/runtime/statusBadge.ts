/*
 * Turns a status code into an icon, a colour and a word. Codes 1 and 2 share an icon and differ in
 * the other two.
 */
import type { Entered } from '@/app/assets/data/nodeRecords'
import type { IconName } from '@/app/ui/icons/FontIcon'
import { appTheme } from '@/app/ui/theme/appTheme'

type Badge = { readonly icon: IconName; readonly color: string; readonly text: string }

/** How a part of a breaker is; undefined for a code that says nothing. */
export function statusBadge(code: Entered | undefined): Badge | undefined {
  // Takes numbers and text alike: 1 and '1' give the same badge, and a missing code becomes NaN,
  // which matches no case.
  switch (parseInt(String(code), 10)) {
    case 0:
      return { icon: 'icon_runtime_status_ok', color: appTheme.vhSuccessNormal, text: '正常' }
    case 1:
      return { icon: 'icon_runtime_status_fail', color: appTheme.vhWarningNormal, text: '预警' }
    case 2:
      return { icon: 'icon_runtime_status_fail', color: appTheme.vhErrorNormal, text: '报警' }
    default:
      return undefined
  }
}
