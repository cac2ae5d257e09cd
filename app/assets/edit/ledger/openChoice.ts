import type { ComponentProps } from 'react'
import { toast } from '@/app/ui/dialogs/toast'
import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import { pushScene, type Navigation, type SceneProps } from '@/app/ui/scene/scene'

type Choice = Omit<ComponentProps<typeof AssetInfoSingleSelect>, keyof SceneProps>

const NOTICE_SECONDS = 2

/** Offers the values of one row. What has to be chosen before is said instead, in `missing`. */
export function openChoice(navigation: Navigation, choice: Choice, missing?: string | false): void {
  if (missing) return toast.showTip(missing, undefined, NOTICE_SECONDS)
  pushScene(navigation, {
    id: 'AssetInfoSingleSelect',
    component: AssetInfoSingleSelect,
    passProps: choice,
  })
}
