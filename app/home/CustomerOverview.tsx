import { useCallback } from 'react'
import { useSelector } from 'react-redux'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import type { Navigation } from '@/app/ui/scene/scene'
import { AssetCards } from './assets/AssetCards'
import { CarbonCard } from './carbon/CarbonCard'
import { IndicatorCard } from './indicators/IndicatorCard'
import { loadIndicators } from './indicators/indicatorService'

/** A customer's energy, emissions and assets. */
export function CustomerOverview({ navigation }: { readonly navigation: Navigation }) {
  const { Id: customerId, RootId: hierarchyId } = useSelector(selectCustomer)
  const load = useCallback(
    () => loadIndicators({ customerId, hierarchyId }),
    [customerId, hierarchyId],
  )
  const indicators = useOnlineAnswer(hierarchyId ? load : null)
  return (
    <>
      <IndicatorCard indicators={indicators} navigation={navigation} />
      <CarbonCard indicatorId={indicators.data?.carbon?.id} navigation={navigation} />
      {customerId && <AssetCards customerId={customerId} />}
    </>
  )
}
