/*
 * Pushes a page with the values of a row, turned into texts; a row without data gives an empty
 * list.
 */
import type { InfoRow } from '@/app/assets/data/infoRows'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

/**
 * Made once here, so each push uses the same component.
 */
const AssetParameterPage = lazyScreen(() => import('./AssetParameterPage'), 'AssetParameterPage')

/** Lists the values of a parameter that has several. */
export const openParameterValues = (navigation: Navigation, { title, data }: InfoRow): void =>
  pushScene(navigation, {
    id: 'assets_parameter',
    component: AssetParameterPage,
    passProps: { title, values: (data ?? []).map(String) },
  })
