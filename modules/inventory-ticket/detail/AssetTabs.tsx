import { appTheme } from '@/app/ui/theme/appTheme'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { countChecked } from '@/modules/inventory-ticket/records/assets'
import type { InventoryAsset } from '@/modules/inventory-ticket/records/records'
import { CHECK_LABELS } from '@/modules/inventory-ticket/texts/labels'
import { localStr } from '@/modules/inventory-ticket/texts/texts'

type Props = {
  readonly assets: readonly InventoryAsset[]
  /** 0 for all, or one of `CHECK`. */
  readonly chosen: number
  readonly onChoose: (state: number) => void
}

/** How many devices have each result. Chooses which of them are listed. */
export function AssetTabs({ assets, chosen, onChoose }: Props) {
  const all = { title: `${localStr('lang_ticket_detail_device_tab1')}(${assets.length})`, value: 0 }
  const tabs = CHECK_LABELS.map(([state, text]) => ({
    title: `${localStr(text)}(${countChecked(assets, state)})`,
    value: state as number,
  }))
  return (
    <TabSwitchBar
      titles={[all, ...tabs]}
      selectedIndex={chosen}
      onSwitchItem={({ value }) => onChoose(value)}
      backgroundColor={appTheme.vhBgContainer}
      normalCol={appTheme.vhTextSecondary}
      selectedCol={appTheme.vhBrandNomarl}
      showMoveLine
      scrollEnable
    />
  )
}
