import type { Dispatch } from '@/app/core/common/store'
import type { Navigation } from '@/app/ui/scene/scene'
import type { TabType } from './tabs'

/** What the ways into the app from outside use of the main frame. */
export type Frame = {
  readonly navigation: Navigation
  readonly dispatch: Dispatch
  /** The follow-up runs once the tab shows. */
  readonly selectTab: (type: TabType, then: () => void) => void
}
