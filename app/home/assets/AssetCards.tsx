/*
 * Shows two rings for a customer: the assets by kind and by running state. The requests go through
 * the store, and their figures come back through selectHome, so the cards redraw from the slice
 * and not from the promises. Each held answer passes through seen before AnswerView draws it, and
 * kinds or states then turns its data into shares. The same two loaders serve the first load, the
 * freshness hooks and the reload of each card.
 */
import { useCallback, useEffect } from 'react'
import { useSelector } from 'react-redux'
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import type { Answer } from '@/app/core/common/useAnswer'
import { useIsConnected } from '@/app/core/session/reachability'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { localStr } from '@/app/core/texts/localization'
import { appTheme } from '@/app/ui/theme/appTheme'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { HomeCard } from '../HomeCard'
import { ShareChart } from '../ShareChart'
import { loadAssetCount, loadRunStatus } from './assetRequests'
import { selectHome, type AssetCount, type RunStatus } from './homeSlice'

/** The largest kinds first. */
const kinds = (count: AssetCount) =>
  recordsIn(count, 'assetDetail')
    .map(({ assetName, assetCount }) => ({ name: assetName ?? '', value: assetCount ?? 0 }))
    .sort((one, other) => other.value - one.value)

/**
 * Counts that are null or missing become 0. The order matters: ShareChart paints the last share in
 * the disabled colour when the total is 0, and here that is the offline one.
 */
const states = ({ normal, abnormal, outline }: RunStatus) => [
  { name: localStr('正常资产'), value: normal ?? 0, color: appTheme.green.primary },
  { name: localStr('异常资产').trim(), value: abnormal ?? 0, color: appTheme.red.primary },
  { name: localStr('离线资产'), value: outline ?? 0, color: appTheme.vhOthersStoneblue },
]

/**
 * What seen needs to decide: offline, an answer with data is left as it is, and one without data
 * turns from loading to failed.
 */
type Held = Pick<Answer<unknown>, 'status' | 'data'>

/** Without a network, nothing is on its way. */
const seen = <T extends Held>(held: T, isOnline: boolean): T =>
  isOnline || held.data ? held : { ...held, status: 'failed' }

/** How many assets a customer has, and how they are. */
export function AssetCards({ customerId }: { readonly customerId: Id }) {
  const dispatch = useAppDispatch()
  const { assets, running } = useSelector(selectHome)
  const isOnline = useIsConnected()
  const loadAssets = useCallback(
    async () => void (await dispatch(loadAssetCount(customerId))),
    [dispatch, customerId],
  )
  const loadRunning = useCallback(
    async () => void (await dispatch(loadRunStatus(customerId))),
    [dispatch, customerId],
  )
  // The loaders change with the customer, so this runs on mount, for another customer and when the
  // network returns.
  useEffect(() => {
    if (!isOnline) return
    void loadAssets()
    void loadRunning()
  }, [isOnline, loadAssets, loadRunning])

  useOnlineFreshness(loadAssets)
  useOnlineFreshness(loadRunning)

  return (
    <>
      <HomeCard title={localStr('资产统计')} height={156}>
        <AnswerView {...seen(assets, isOnline)} reload={loadAssets}>
          {held => <ShareChart shares={kinds(held)} total={held.assetCount ?? 0} />}
        </AnswerView>
      </HomeCard>
      <HomeCard title={localStr('资产运行状态')} height={120}>
        <AnswerView {...seen(running, isOnline)} reload={loadRunning}>
          {held => <ShareChart shares={states(held)} total={held.count ?? 0} />}
        </AnswerView>
      </HomeCard>
    </>
  )
}
