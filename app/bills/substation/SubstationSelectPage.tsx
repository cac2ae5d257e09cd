import { getSubstationList } from '@/app/bills/data/billLists'
import { useAppDispatch } from '@/app/core/common/store'
import { useAnswer } from '@/app/core/common/useAnswer'
import { setSubstation } from '@/app/core/session/substation'
import { AssetInfoSingleSelect } from '@/app/ui/lists/AssetInfoSingleSelect'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'

const TITLE = '选择所在地点'

/** Where the user works: new bills belong to this substation. */
export function SubstationSelectPage(screen: SceneProps) {
  const dispatch = useAppDispatch()
  const { status, data: substations = [], reload } = useAnswer(getSubstationList)
  const retry = () => void reload()
  if (substations.length === 0) {
    return (
      <Screen {...screen} title={TITLE}>
        <NoContent status={status} emptyText="请联系管理员分配配电所权限" onRetry={retry} />
      </Screen>
    )
  }
  const choose = (chosen: string) => {
    const substation = substations.find(({ name }) => name === chosen)
    if (substation) dispatch(setSubstation(substation))
  }
  return (
    <AssetInfoSingleSelect
      {...screen}
      title={TITLE}
      dataList={substations.map(({ name }) => name)}
      notice={status === 'failed' && <FailureNotice onRetry={retry} />}
      onSelect={choose}
    />
  )
}
