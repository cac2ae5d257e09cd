import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useIsConnected } from '@/app/core/session/reachability'
import { useFreshness } from '@/app/core/session/useFreshness'
import { openSitePicker } from '@/app/tickets/create/openSitePicker'
import { openTicketDetail } from '@/modules/abnormal-ticket/detail/openTicketDetail'
import type { AbnormalTicket } from '@/app/offline/records/abnormalTicketRecords'
import { abnormalPrivilege } from '@/modules/abnormal-ticket/service/abnormalPrivilege'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { SidePanel } from '@/app/ui/dialogs/SidePanel'
import type { SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { AbnormalTicketFilterView } from './filter/AbnormalTicketFilterView'
import { FilterHeader } from './FilterHeader'
import { HeaderButton } from './HeaderButton'
import { ListBanners } from './ListBanners'
import { openSyncList } from './sync/openSyncList'
import { SyncBanner } from './SyncBanner'
import { newFilter, type AbnormalTicketFilter } from './ticketFilter'
import { TicketSections } from './TicketSections'
import { useDownload } from './useDownload'
import { useShownDay } from './useShownDay'
import { useNewSession, useTicketDay } from './useTicketDay'
import { WeekStrip } from './week/WeekStrip'

const { CodeMap, hasAuth, hasCodes } = abnormalPrivilege
const READERS = [CodeMap.OMTicketExecute, CodeMap.OMTicketFull, CodeMap.OMTicketRead]

/** The ticket tab: the tickets of one day, with and without a network. */
export function TicketList({ navigation }: SceneProps) {
  const { top } = useSafeAreaInsets()
  const { day, showDay, followToday } = useShownDay()
  const [chosen, setChosen] = useState<AbnormalTicketFilter | null>(null)
  const [isChoosing, setChoosing] = useState(false)
  const leaveFilter = () => {
    setChosen(null)
    setChoosing(false)
  }

  const isOnline = useIsConnected()
  const [wasOnline, setWasOnline] = useState(isOnline)
  if (isOnline !== wasOnline) {
    // The filter asks the service, and what it found is of before.
    setWasOnline(isOnline)
    leaveFilter()
  }

  const list = useTicketDay(day, chosen)
  const { tickets, status, reload, pathOf } = list
  const refresh = useCallback(() => void reload(), [reload])
  useFreshness(() => {
    followToday()
    refresh()
  })
  const isLoading = status === 'loading'
  useNewSession(isLoading, refresh)
  const { isRunning, download } = useDownload(day, pathOf)

  const openTicket = useCallback(
    ({ id }: AbnormalTicket) => openTicketDetail(navigation, { ticketId: id }),
    [navigation],
  )
  const create = () => openSitePicker(navigation, { callback: refresh })
  const isFiltered = chosen !== null

  const hasRight = !hasCodes() || READERS.some(hasAuth)
  const showSync = () => openSyncList(navigation)
  if (!hasRight || list.isRefused) {
    return (
      <View style={[styles.screen, { paddingTop: top }]}>
        {/* What the user may no longer send can be given up there. */}
        <SyncBanner onPress={showSync} />
        <EmptyView emptyText={localStr('lang_ticket_list_no_permission')} />
      </View>
    )
  }
  return (
    <View style={styles.screen}>
      <View style={[styles.header, { paddingTop: top + 6 }]}>
        {isFiltered ? (
          <FilterHeader onOpen={() => setChoosing(true)} onClear={leaveFilter} />
        ) : (
          <WeekStrip
            selectedDate={day}
            onPressDate={showDay}
            markedDate={list.marked}
            loadTicketCount={list.show}
          />
        )}
        {isOnline && !isFiltered && (
          <View style={[styles.buttons, { top: top + 5 }]}>
            <HeaderButton
              testID="tickets.filter"
              icon="filter"
              label={localStr('lang_ticket_filter')}
              onPress={() => setChoosing(true)}
            />
            <HeaderButton
              testID="tickets.download"
              icon="icon_download"
              label={localStr('app_download_day')}
              isDisabled={isRunning || !tickets?.length}
              onPress={download}
            />
            {hasAuth(CodeMap.OMTicketFull) && (
              <HeaderButton
                testID="tickets.create"
                icon="icon_add"
                label={localStr('app_create_ticket')}
                onPress={create}
              />
            )}
          </View>
        )}
      </View>
      <ListBanners isOnline={isOnline && !list.isHeld} onShowSync={showSync} />
      {tickets?.length ? (
        <>
          {status === 'failed' && <FailureNotice text={list.failure} onRetry={refresh} />}
          <TicketSections
            pathOf={pathOf}
            tickets={tickets}
            refreshing={isLoading}
            onRefresh={refresh}
            onRowClick={openTicket}
          />
        </>
      ) : (
        <NoContent status={status} failureText={list.failure} onRetry={refresh} />
      )}
      <SidePanel visible={isChoosing} onClose={() => setChoosing(false)}>
        <AbnormalTicketFilterView
          filter={chosen ?? newFilter(day)}
          doFilter={filter => {
            setChosen(filter)
            setChoosing(false)
          }}
          doReset={leaveFilter}
        />
      </SidePanel>
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: appTheme.vhBgLayout },
    header: { backgroundColor: appTheme.vhBrandNomarl },
    buttons: { position: 'absolute', right: 8, flexDirection: 'row' },
  }),
)
