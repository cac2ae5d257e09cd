import dayjs from 'dayjs'
import { useMemo } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { useAppDispatch } from '@/app/core/common/store'
import { TrackingService } from '@/app/core/common/TrackingService'
import { useLoad } from '@/app/core/common/useLoad'
import { useTrackedPage } from '@/app/core/common/useTrackedPage'
import {
  filterChanged,
  filterReadyToSearch,
  getCustomer,
  loadTicketBuildings,
  resetFilterData,
  type FilterForm,
} from '@/app/tickets/data/actions/filterActions'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { DateRange } from '@/app/ui/form/DateRange'
import { sayDate } from '@/app/ui/form/dates'
import { OptionGrid } from '@/app/ui/form/OptionGrid'
import { PlaceFilter } from '@/app/ui/form/PlaceFilter'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'

const TYPES = ['巡检', '计划', '现场']
const STATUSES = ['待接单', '未开始', '执行中', '已提交', '已驳回', '已关闭']
const SERVICE_STATUSES = ['未开始', '执行中', '已提交', '已驳回', '已关闭']

/** The buildings to choose from; for logbook tickets, the customers. */
function usePlaces() {
  const { ticketFilter, customers } = useSelector(selectTickets)
  const { isService, buildingsData } = ticketFilter
  const call = useMemo(() => (isService ? getCustomer() : loadTicketBuildings()), [isService])
  const groups = useMemo(() => {
    if (!isService) return buildingsData
    const rows = customers.data?.[0] ?? []
    const Children = rows.map(row => ({ Id: row.CustomerId, Name: row.CustomerName }))
    return rows.length > 0 ? [{ Name: '选择客户', Children }] : []
  }, [isService, buildingsData, customers])
  return { groups, ...useLoad(call) }
}

/** Narrows the work orders, or the logbook tickets. What is chosen stays for the next opening. */
export function TicketFilter({ onClose }: { readonly onClose: () => void }) {
  const dispatch = useAppDispatch()
  const { selectDatas: form, isService } = useSelector(selectTickets).ticketFilter
  const change = (fields: Partial<FilterForm>) => dispatch(filterChanged(fields))
  const { groups, status, reload } = usePlaces()
  useTrackedPage('ticket_filter')

  function apply() {
    Keyboard.dismiss()
    if (form.ticketStartTime > form.ticketEndTime) {
      return modalAlert.alert('', '开始时间不能晚于结束时间', [{ text: '好' }])
    }
    TrackingService.onTrackEvent('App_LogbookTicket', { ticket_operation: '筛选' })
    dispatch(filterReadyToSearch())
    onClose()
  }

  const name = (
    <View style={styles.field}>
      <PlainText style={styles.title}>工单名称</PlainText>
      <PlainTextInput
        testID="filter.name"
        accessibilityLabel="工单名称"
        placeholder="请输入"
        placeholderTextColor={appTheme.vhTextDisabled}
        value={form.ticketStrId}
        onChangeText={ticketStrId => change({ ticketStrId })}
        style={styles.input}
      />
    </View>
  )
  const period = (
    <View style={styles.field}>
      <DateRange
        testID="filter.time"
        isAtValue
        title="时间"
        labels={{ start: '开始时间', end: '结束时间' }}
        start={dayjs(form.ticketStartTime).toDate()}
        end={dayjs(form.ticketEndTime).toDate()}
        onChange={(end, date) => {
          const field = end === 'start' ? 'ticketStartTime' : 'ticketEndTime'
          change({ [field]: sayDate(date, 'date') })
        }}
      />
    </View>
  )
  const types = (
    <OptionGrid
      testID="filter.type"
      title="工单类型"
      options={TYPES}
      chosen={form.ticketTypes}
      onChange={ticketTypes => change({ ticketTypes })}
    />
  )
  const statuses = (
    <OptionGrid
      testID="filter.status"
      title="工单状态"
      options={isService ? SERVICE_STATUSES : STATUSES}
      chosen={form.ticketStatus}
      onChange={ticketStatus => change({ ticketStatus })}
    />
  )
  return (
    <PlaceFilter
      fields={[
        ['名称', name],
        ['时间', period],
        ...(isService ? [] : [['类型', types] as const]),
        ['状态', statuses],
      ]}
      groups={groups}
      hasLetters={!isService}
      chosen={form.selectBuilds}
      onChoose={selectBuilds => change({ selectBuilds })}
      status={status}
      onRetry={reload}
      onReset={() => dispatch(resetFilterData())}
      onApply={apply}
    />
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // As far from what is above as the options keep themselves.
    field: { marginTop: 20 },
    title: { ...textRoles.note, marginBottom: 8, color: appTheme.vhTextSecondary },
    input: {
      ...textRoles.body,
      minHeight: 36,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      color: appTheme.vhTextTitle,
    },
  }),
)
