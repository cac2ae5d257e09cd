import { useCallback, useEffect } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useAnswer } from '@/app/core/common/useAnswer'
import { syncs } from '@/modules/abnormal-ticket/sync/syncs'
import { loadUnsentTickets, type UnsentTicket } from '@/modules/abnormal-ticket/sync/unsentTickets'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { useSettled } from '@/app/ui/widgets/useSettled'
import { SyncRow } from './SyncRow'

const keyOf = ({ sentBy, id }: UnsentTicket) => `${sentBy} ${id}`

/** The tickets with work that the service does not have yet, and what the user can do about it. */
export function OfflineSyncView(screen: SceneProps) {
  const { navigation } = screen
  const { data: tickets, status, reload } = useAnswer(loadUnsentTickets)
  const refresh = useCallback(() => void reload(), [reload])
  useEffect(() => {
    const stops = Object.values(syncs).map(({ state }) => state.subscribe(refresh))
    return () => stops.forEach(stop => stop())
  }, [refresh])

  // When a row goes, the next one comes under the finger: the second of two quick taps is not for it.
  const isSettled = useSettled(tickets?.map(keyOf).join())

  const isDone = tickets?.length === 0
  useEffect(() => {
    if (isDone && navigation.isFocused?.() !== false) navigation.pop()
  }, [isDone, navigation])

  return (
    <Screen {...screen} title={localStr('lang_offline_sync_view_title')}>
      <FlatList
        testID="sync.list"
        data={tickets}
        keyExtractor={keyOf}
        renderItem={({ item }) => <SyncRow ticket={item} />}
        ListEmptyComponent={isDone ? null : <NoContent status={status} onRetry={refresh} />}
        style={!isSettled && styles.untouched}
        contentContainerStyle={styles.content}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  untouched: { pointerEvents: 'none' },
  content: { flexGrow: 1, paddingHorizontal: 16, paddingVertical: 10, rowGap: 10 },
})
