import { useCallback, useMemo, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { STATUS, type AlarmKind, type AlarmRecord } from '@/app/alarms/alarmRecords'
import { openAlarm } from '@/app/alarms/detail/openAlarm'
import { localStr } from '@/app/core/texts/localization'
import { openTicketDetail } from '@/modules/abnormal-ticket/detail/openTicketDetail'
import { SidePanel } from '@/app/ui/dialogs/SidePanel'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { RefreshList } from '@/app/ui/lists/RefreshList'
import type { Navigation } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { AlarmFilter } from './AlarmFilter'
import { AlarmRow } from './AlarmRow'
import { isFiltered } from './filterRules'
import { useAlarms } from './useAlarms'

type Props = {
  readonly alarmType: AlarmKind
  readonly navigation: Navigation
  /** The user has asked for the alarms again: the counts above belong to them. */
  readonly onReload: () => void
}

/** The alarms of one kind: the active ones, or those that are over. */
export function AlarmListView({ alarmType, navigation, onReload }: Props) {
  const { pages, query, refresh, retry, loadMore, show, filter } = useAlarms(alarmType)
  const { alarm, loading, failed, reason, page } = pages
  const [isChoosing, setChoosing] = useState(false)
  const sections = useMemo(() => (alarm?.length ? [{ data: alarm }] : []), [alarm])
  const reload = () => {
    refresh()
    onReload()
  }

  const open = useCallback(
    (item: AlarmRecord) => openAlarm(navigation, { alarm: item }),
    [navigation],
  )
  const openTicket = useCallback(
    (ticketId: string) => openTicketDetail(navigation, { ticketId }),
    [navigation],
  )
  const status = loading ? 'loading' : failed ? 'failed' : 'ready'
  const titles = [
    { title: localStr('lang_alarm_list_undone'), value: STATUS.active },
    { title: localStr('lang_alarm_list_done'), value: STATUS.resolved },
  ]
  const { vhBrandNomarl, vhTextPrimary, vhTextTitle } = appTheme
  const filterColor = isFiltered(query) ? vhBrandNomarl : vhTextPrimary
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <View style={styles.titles}>
          <TabSwitchBar
            titles={titles}
            scrollEnable={false}
            showMoveLine={false}
            selectedCol={vhBrandNomarl}
            normalCol={vhTextTitle}
            onSwitchItem={({ value }) => show(value as number)}
          />
        </View>
        <Pressable
          testID="alarms.filter"
          accessibilityRole="button"
          style={styles.filter}
          onPress={() => setChoosing(true)}
        >
          <PlainText style={[styles.filterText, { color: filterColor }]}>
            {localStr('lang_alarm_filter')}
          </PlainText>
          <FontIcon type="filter" size={20} color={filterColor} />
        </Pressable>
      </View>
      {failed && alarm?.length ? <FailureNotice text={reason} onRetry={retry} /> : null}
      <RefreshList<AlarmRecord>
        testID="alarms.list"
        sections={sections}
        page={page}
        refreshing={loading}
        pullToRefresh={reload}
        pullLoadMore={loadMore}
        keyExtractor={item => String(item.id)}
        renderItem={({ item }) => (
          <AlarmRow alarm={item} onPressItem={open} onPressTicket={openTicket} />
        )}
        ListEmptyComponent={<NoContent status={status} failureText={reason} onRetry={retry} />}
      />
      <SidePanel visible={isChoosing} onClose={() => setChoosing(false)}>
        <AlarmFilter
          alarmType={alarmType}
          filter={query}
          onPressSure={values => {
            setChoosing(false)
            filter(values)
          }}
        />
      </SidePanel>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    bar: {
      flexDirection: 'row',
      borderBottomWidth: 1,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    titles: { flex: 1 },
    filter: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
    filterText: { ...textRoles.body, marginRight: 4 },
  }),
)
