import type { InfoRow } from '@/app/assets/data/infoRows'
import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'

/** Lists the key components of a panel, to read. */
export const openSettings = (navigation: Navigation, { title, data }: InfoRow): void =>
  pushScene(navigation, {
    id: 'PanelComponentSettings',
    component: AssetInfoSingleSelect,
    passProps: { title, dataList: data?.map(String), disableSelect: true, onSelect: () => {} },
  })
