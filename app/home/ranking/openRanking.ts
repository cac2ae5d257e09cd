/*
 * Opens the ranking screen for one indicator in one year.
 */
import type { Id } from '@/app/core/common/id'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

/**
 * The screen loads the ranking itself, so it needs only these two values and no figures.
 */
export type RankingInputs = { readonly indicatorId: Id; readonly year: number }

const RankingScreen = lazyScreen(() => import('./RankingScreen'), 'RankingScreen')

/** The customer's sites in the order of one indicator. */
export const openRanking = (navigation: Navigation, inputs: RankingInputs): void =>
  pushScene(navigation, { id: 'IndicatorRank', component: RankingScreen, passProps: inputs })
