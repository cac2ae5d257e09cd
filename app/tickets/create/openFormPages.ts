import { localStr } from '@/app/core/texts/localization'
import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import { lazyScreen } from '@/app/ui/scene/lazyScreen'
import { pushScene, type Navigation } from '@/app/ui/scene/scene'
import type { TaskTextInputs } from './TaskTextEditor'

const TaskTextEditor = lazyScreen(() => import('./TaskTextEditor'), 'TaskTextEditor')

export const openTaskText = (navigation: Navigation, passProps: TaskTextInputs): void =>
  pushScene(navigation, { id: 'ticket_description', component: TaskTextEditor, passProps })

/** Chooses the system that a work order is about; its number is the form's `sysClass`. */
export function openSystemClasses(
  navigation: Navigation,
  onChoose: (sysClass: number, name: string) => void,
): void {
  const dataList = localStr('lang_ticket_all_categories')
  pushScene(navigation, {
    id: 'ticket_system_class',
    component: AssetInfoSingleSelect,
    passProps: {
      title: localStr('lang_create_alarm_ticket_system_category_title'),
      dataList,
      onSelect: (name: string) => onChoose(dataList.indexOf(name) + 1, name),
    },
  })
}
