/*
 * Switches between the whole breaker and its three parts. The selected tab is the only state; the
 * health comes from the parent and is passed on whole or for one part.
 */
import { useState } from 'react'
import type { BreakerHealth } from '@/app/assets/data/slices/deviceBreakerHealth'
import { Card } from '@/app/ui/widgets/Card'
import { TabStrip } from '@/app/ui/widgets/TabStrip'
import { BreakerOverview } from './BreakerOverview'
import { BreakerPartPage } from './BreakerPartPage'

type Props = { readonly health: BreakerHealth; readonly panelType?: string | null }

const TITLES = ['健康总览', '合闸线圈', '分闸线圈', '储能电机']
const PARTS = ['closingCoil', 'openingCoil', 'motor'] as const

/** The health of a smart breaker, as a whole or by its parts. */
export function BreakerHealthCard({ health, panelType }: Props) {
  const [selected, select] = useState(0)
  // The first tab has no part: index 0 looks up -1, which is undefined, and shows the overview.
  // Index 2 gives openingCoil, so both lists must keep the same order.
  const part = PARTS[selected - 1]
  return (
    <Card testID="device.health">
      <TabStrip array={TITLES} currentIndex={selected} onClick={select} />
      {part ? (
        <BreakerPartPage part={part} health={health[part]} panelType={panelType} />
      ) : (
        <BreakerOverview health={health} />
      )}
    </Card>
  )
}
