import { appTheme } from '@/app/ui/theme/appTheme'
import { CHECK } from '@/modules/inventory-ticket/records/codes'

/** The colour of a result, one of `CHECK`. */
export function checkColor(state: number): string | undefined {
  switch (state) {
    case CHECK.found:
      return appTheme.vhSuccessNormal
    case CHECK.lost:
      return appTheme.vhErrorNormal
    case CHECK.gained:
      return appTheme.vhWarningNormal
    default:
      return appTheme.vhBorderBase
  }
}
