import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import { ManyChoices } from '@/app/ui/lists/ManyChoices'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { joined } from '@/modules/ticket-kit/texts/joined'

type Inputs = {
  /** What the form calls it. */
  readonly name: string
  readonly choices: readonly string[]
}

const titleOf = (name: string) => joined(localStr('lang_add_device_row_select'), name)

export const openOneChoice = (
  navigation: Navigation,
  { name, choices }: Inputs,
  onChoose: (choice: string) => void,
): void =>
  pushScene(navigation, {
    id: 'device_choice',
    component: AssetInfoSingleSelect,
    passProps: {
      title: titleOf(name),
      dataList: choices,
      onSelect: onChoose,
    },
  })

export const openManyChoices = (
  navigation: Navigation,
  { name, choices, chosen }: Inputs & { readonly chosen: readonly string[] },
  onDone: (chosen: readonly string[]) => void,
): void =>
  pushScene(navigation, {
    id: 'device_choices',
    component: ManyChoices,
    passProps: { title: titleOf(name), choices, chosen, onDone },
  })
