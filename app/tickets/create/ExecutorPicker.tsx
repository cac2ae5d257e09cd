/*
 * Lets the user tick executors for a set of assets and hands the ticked ones back through
 * `onDone`. Two requests feed the list: the first finds who is allowed on the assets, the second
 * asks for the workload of exactly those people. Answers and ticks live in the ticket slice, so
 * the picker first overwrites the ticks with the ones it was given, and reads them from there
 * until the user is done.
 */
import { useCallback, useEffect, useMemo } from 'react'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useLoad } from '@/app/core/common/useLoad'
import { localStr } from '@/app/core/texts/localization'
import {
  chooseExecutors,
  getUsersFromAssets,
  loadExecutors,
  tickExecutor,
} from '@/app/tickets/data/actions/formActions'
import type { ExecutorEntry } from '@/app/tickets/data/formRecords'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { useRetryOnReturn } from '@/app/ui/scene/useRetryOnReturn'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { ExecutorList } from '@/modules/ticket-kit/editors/ExecutorList'

export type ExecutorPickerInputs = {
  /**
   * Has to stay the same array between renders, since a new one makes a new request.
   */
  readonly assetIds: readonly Id[]
  /** Who is ticked at first. */
  readonly chosen: readonly ExecutorEntry[]
  readonly onDone: (executors: readonly ExecutorEntry[]) => void
}

/**
 * Ids are compared as text, so 7 and '7' are the same person in the map of names, the set of ticks
 * and the list.
 */
const keyOf = ({ userId }: ExecutorEntry) => String(userId)

/** First who may work on the assets, and then how much they have to do already. */
function useCandidates(assetIds: readonly Id[]) {
  const { allowed, candidates } = useSelector(selectTickets).users
  const who = useLoad(useMemo(() => loadExecutors(assetIds), [assetIds]))
  // Waits for the first answer: while nobody is allowed, the load is null and no workload is asked
  // for.
  const work = useLoad(
    useMemo(() => {
      // Without a name, the service would offer everybody.
      return allowed?.length
        ? getUsersFromAssets({ userIds: allowed.map(user => user.userId) })
        : null
    }, [allowed]),
  )
  // The workload answer decides who is listed and in which order. The name comes from the first
  // answer if it has one, otherwise from the workload record.
  const executors = useMemo(() => {
    const names = new Map(allowed?.map(user => [keyOf(user), user.userName]))
    return candidates.map(load => ({
      userId: load.userId,
      userName: names.get(keyOf(load)) ?? load.userName,
      load,
    }))
  }, [allowed, candidates])
  // Status and reload belong to the first request until it has named somebody, and to the second
  // from then on. A retry therefore repeats the step that is still open.
  return { executors, ...(allowed?.length ? work : who) }
}

/** Chooses the executors of a work order by their names and by what they have to do already. */
export function ExecutorPicker(props: SceneProps & ExecutorPickerInputs) {
  // `start` must keep its identity as well: a new array would run the effect below again and undo
  // what the user has ticked.
  const { navigation, route, assetIds, chosen: start, onDone } = props
  const dispatch = useAppDispatch()
  const handOver = useHandOver()
  // Before the requests: their answers drop whoever can't be chosen any more.
  useEffect(() => void dispatch(chooseExecutors(start)), [dispatch, start])
  const { executors, status, reload } = useCandidates(assetIds)
  useRetryOnReturn({ status, reload })

  const users = useSelector(selectTickets).users.chosen
  const chosen = useMemo(() => new Set(users.map(keyOf)), [users])
  const tick = useCallback(
    (id: string) => {
      // The list passes back only the key. If a reload has dropped that person meanwhile, the tap
      // does nothing.
      const executor = executors.find(user => keyOf(user) === id)
      if (executor) dispatch(tickExecutor({ ...executor.load, userName: executor.userName }))
    },
    [dispatch, executors],
  )
  // A failure is told once: above the list if there are still executors to show, otherwise by the
  // empty list's own content. Done stays disabled until somebody is listed and somebody is ticked,
  // so `onDone` never gets an empty choice from a tap.
  return (
    <Screen
      navigation={navigation}
      route={route}
      title={localStr('lang_create_alarm_ticket_executor')}
      actions={[
        {
          label: localStr('lang_host_config_done'),
          isDisabled: executors.length === 0 || users.length === 0,
          testID: 'executors.done',
          onPress: handOver(() => onDone(users)),
        },
      ]}
    >
      {status === 'failed' && executors.length > 0 && <FailureNotice onRetry={reload} />}
      <ExecutorList
        executors={executors}
        chosen={chosen}
        onPress={tick}
        refreshing={status === 'loading'}
        onRefresh={reload}
        empty={
          <NoContent
            status={status}
            onRetry={reload}
            emptyText={localStr('lang_ticket_valid_select_assets')}
          />
        }
      />
    </Screen>
  )
}
