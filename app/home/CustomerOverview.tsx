import { useCallback } from 'react'
import { useSelector } from 'react-redux'
import { selectCustomer } from '@/app/core/session/customerSlice'
import type { Navigation } from '@/app/ui/scene/scene'
import { AssetCards } from './assets/AssetCards'
import { CarbonCard } from './carbon/CarbonCard'
import { IndicatorCard } from './indicators/IndicatorCard'
import { loadIndicators } from './indicators/indicatorService'
import { useHomeAnswer } from './useHomeAnswer'

/** A customer's energy, emissions and assets. */
export function CustomerOverview({ navigation }: { readonly navigation: Navigation }) {
  const { Id: customerId, RootId: hierarchyId } = useSelector(selectCustomer)
  const load = useCallback(
    () => loadIndicators({ customerId, hierarchyId }),
    [customerId, hierarchyId],
  )
  const indicators = useHomeAnswer(hierarchyId ? load : null)
  return (
    <>
      <IndicatorCard indicators={indicators} navigation={navigation} />
      <CarbonCard indicatorId={indicators.data?.carbon?.id} navigation={navigation} />
      {!!customerId && <AssetCards customerId={customerId} />}
    </>
  )
}
