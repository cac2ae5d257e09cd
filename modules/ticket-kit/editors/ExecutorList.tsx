import { useMemo, type ReactElement } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { localStr } from '@/app/core/texts/localization'
import { useSearchText } from '@/app/ui/lists/useSearchText'
import { appTheme } from '@/app/ui/theme/appTheme'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { SearchBar } from '@/app/ui/widgets/SearchBar'
import { PullRefresh } from '@/platform/pullRefresh'
import { ExecutorRow, type Workload } from './ExecutorRow'

export type ExecutorChoice = {
  readonly userId: Id
  readonly userName?: string
  readonly load?: Workload
}

type Props = {
  readonly executors: readonly ExecutorChoice[]
  readonly chosen: ReadonlySet<string>
  readonly onPress: (id: string) => void
  /** Stands where there is nobody to choose. */
  readonly empty: ReactElement
  readonly refreshing: boolean
  readonly onRefresh: () => void
}

const keyOf = ({ userId }: ExecutorChoice) => String(userId)

/** Those who could carry out a ticket, with a search by their names. */
export function ExecutorList({ executors, chosen, onPress, empty, ...pull }: Props) {
  const { search, searchBar } = useSearchText()
  const shown = useMemo(() => {
    const wanted = search.trim().toLowerCase()
    return executors.filter(({ userName }) => userName?.toLowerCase().includes(wanted))
  }, [executors, search])

  return (
    <>
      <SearchBar
        {...searchBar}
        hint={localStr('app_search')}
        cancelText={localStr('lang_alarm_time_picker_cancel')}
        style={{ backgroundColor: appTheme.vhBgContainer }}
      />
      <FlatList
        testID="executors.list"
        data={shown}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <ExecutorRow
            id={keyOf(item)}
            name={item.userName}
            load={item.load}
            isChosen={chosen.has(keyOf(item))}
            onPress={onPress}
          />
        )}
        extraData={chosen}
        refreshControl={
          <PullRefresh
            // The empty view has a wheel of its own.
            refreshing={pull.refreshing && executors.length > 0}
            onRefresh={pull.onRefresh}
            tintColor={appTheme.vhBrandNomarl}
            colors={[appTheme.vhBrandNomarl]}
          />
        }
        ListEmptyComponent={executors.length > 0 ? <EmptyView /> : empty}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      />
    </>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
