import { useCallback, useMemo, useState } from 'react'
import { recordsOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { useAnswer } from '@/app/core/common/useAnswer'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { dataOf } from '@/modules/ticket-kit/service/dataOf'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'
import { ExecutorList } from './ExecutorList'
import type { Executor, Workload } from './ExecutorRow'

export type ExecutorInputs = {
  /** Who has the ticket now. */
  readonly executors: readonly Executor[]
  /** Who could have it. */
  readonly loadCandidates: () => Promise<ApiResult<readonly Executor[]>>
  readonly loadWorkloads: (userIds: readonly number[]) => Promise<ApiResult<readonly Workload[]>>
  readonly onChange: (executors: readonly Executor[]) => void
}

const keyOf = ({ userId }: { readonly userId: Id }) => String(userId)

/** Chooses who carries out a ticket. Its owner saves the choice. */
export function ExecutorEditor(props: SceneProps & ExecutorInputs) {
  const { navigation, route, executors, loadCandidates, loadWorkloads, onChange } = props
  const [chosen, setChosen] = useState<ReadonlySet<string>>(() => new Set(executors.map(keyOf)))

  const ask = useCallback(
    async () => recordsOf<Executor>(dataOf(await loadCandidates())),
    [loadCandidates],
  )
  const { data: candidates = [], status, error, reload } = useAnswer(ask)
  const askLoads = useMemo(() => {
    if (candidates.length === 0) return null
    const ids = candidates.map(({ userId }) => userId)
    return async () => recordsOf<Workload>(dataOf(await loadWorkloads(ids)))
  }, [candidates, loadWorkloads])
  const { data: loads } = useAnswer(askLoads)
  const rows = useMemo(() => {
    const loadOf = new Map(loads?.map(load => [keyOf(load), load]))
    return candidates.map(user => ({ ...user, load: loadOf.get(keyOf(user)) }))
  }, [candidates, loads])

  const toggle = useCallback((id: string) => {
    setChosen(before => {
      const others = new Set(before)
      return others.delete(id) ? others : others.add(id)
    })
  }, [])
  const handOver = useHandOver()
  const isSame = chosen.size === executors.length && executors.every(one => chosen.has(keyOf(one)))
  const leave = useLeaveQuestion(!isSame)
  const next = candidates.filter(candidate => chosen.has(keyOf(candidate)))

  return (
    <Screen
      navigation={navigation}
      route={route}
      title={localStr('lang_ticket_detail_change_executors')}
      onBack={leave}
      actions={[
        {
          label: localStr('lang_toolbar_ok'),
          isDisabled: next.length === 0,
          testID: 'executors.done',
          onPress: handOver(() => onChange(next)),
        },
      ]}
    >
      <ExecutorList
        executors={rows}
        chosen={chosen}
        onPress={toggle}
        empty={
          <NoContent
            status={status}
            failureText={(error as ApiResult | undefined)?.msg}
            onRetry={() => void reload()}
          />
        }
        refreshing={status === 'loading'}
        onRefresh={() => void reload()}
      />
    </Screen>
  )
}
