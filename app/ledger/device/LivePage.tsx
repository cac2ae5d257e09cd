/*
 * Asks for the groups of live parameters of one device and draws each group as a folding card with
 * a LivePoint per parameter. The groups carry only names, units and ids; every LivePoint then asks
 * for its own reading, so one slow value holds up no other.
 */
import { useCallback } from 'react'
import type { Id } from '@/app/core/common/id'
import { useIsConnected } from '@/app/core/session/reachability'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { PulledPage } from '@/app/ui/widgets/PulledPage'
import { FoldingCard } from './FoldingCard'
import { LivePoint } from './LivePoint'
import { askGroups, KIND, type Parameter, type ParameterGroup } from './parameters'

type Props = { readonly id: Id; readonly onOpen: (point: Parameter) => void }

const isEmpty = (groups: readonly ParameterGroup[]) => groups.length === 0

/** What is measured at the device now. Each value comes by itself. */
export function LivePage({ id, onOpen }: Props) {
  // The callback keeps its identity until the id changes. Hidden groups are already left out by
  // askGroups, so an empty list can also mean that all are hidden.
  const groups = useOnlineAnswer(useCallback(() => askGroups(id, KIND.live), [id]))
  useOnlineFreshness(groups.reload)
  const isConnected = useIsConnected()
  return (
    // Without a network the values stay, and the page says that they are old.
    <PulledPage answer={isConnected ? groups : { ...groups, status: 'failed' }} isEmpty={isEmpty}>
      {shown =>
        shown.map(({ title, items }, place) => (
          <FoldingCard key={`${place} ${title}`} title={title}>
            {items.map((point, index) => (
              <LivePoint key={index} point={point} hasLine={index > 0} onOpen={onOpen} />
            ))}
          </FoldingCard>
        ))
      }
    </PulledPage>
  )
}
