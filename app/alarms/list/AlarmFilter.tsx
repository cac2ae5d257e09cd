import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { selectAlarmList } from '@/app/alarms/alarmListSlice'
import { AlarmType, type AlarmFilterValues, type AlarmKind } from '@/app/alarms/alarmRecords'
import { loadAlarmCodes } from '@/app/alarms/alarmRequests'
import { useAppDispatch } from '@/app/core/common/store'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { DateRange } from '@/app/ui/form/DateRange'
import { FilterButtons } from '@/app/ui/form/FilterButtons'
import { OptionGrid } from '@/app/ui/form/OptionGrid'
import { objectionTo } from './filterRules'

const LEVELS = [3, 2, 1]
const LEVEL_TEXTS = [
  'lang_alarm_filter_level_h',
  'lang_alarm_filter_level_m',
  'lang_alarm_filter_level_l',
] as const
const COMMUNICATION_CODES = () => [
  { type: localStr('lang_alarm_filter_type_tx1'), code: 501 },
  { type: localStr('lang_alarm_filter_type_tx2'), code: 502 },
  { type: localStr('lang_alarm_filter_type_tx3'), code: 504 },
  { type: localStr('lang_alarm_filter_type_tx4'), code: 505 },
]

type Props = {
  readonly alarmType: AlarmKind
  readonly filter: AlarmFilterValues
  readonly onPressSure: (values: AlarmFilterValues) => void
}

type Form = {
  readonly start?: Date
  readonly end?: Date
} & Pick<AlarmFilterValues, 'level' | 'type'>

function formOf({ startTime, endTime, level, type }: AlarmFilterValues): Form {
  const times = startTime && endTime ? [startTime, endTime] : []
  const [start, end] = times.map(seconds => new Date(seconds * 1000))
  return { start, end, level, type }
}

const placesOf = <T,>(all: readonly T[], chosen: readonly T[] = []) =>
  chosen.map(each => all.indexOf(each)).filter(place => place >= 0)

/** In the order of the options; nothing chosen asks for all. */
const valuesAt = <T,>(all: readonly T[], places: readonly number[]): readonly T[] | undefined =>
  places.length > 0 ? all.filter((_, place) => places.includes(place)) : undefined

/** Narrows a list of alarms; nothing applies before it is confirmed. */
export function AlarmFilter({ alarmType, filter, onPressSure }: Props) {
  const dispatch = useAppDispatch()
  const { alarmCodes } = useSelector(selectAlarmList)
  const options = alarmType === AlarmType.yw ? alarmCodes : COMMUNICATION_CODES()
  const codes = options.map(({ code }) => code)
  const [form, setForm] = useState(() => formOf(filter))
  const change = (values: Partial<Form>) => setForm({ ...form, ...values })
  const { start, end } = form

  const isMissingCodes = codes.length === 0
  useEffect(() => {
    if (isMissingCodes) void dispatch(loadAlarmCodes())
  }, [dispatch, isMissingCodes])

  const confirm = () => {
    const objection = objectionTo(start, end)
    if (objection) {
      const ok = { text: localStr('lang_alarm_time_picker_ok') }
      return modalAlert.alert('', localStr(objection), [ok])
    }
    onPressSure({
      startTime: start && start.getTime() / 1000,
      endTime: end && end.getTime() / 1000,
      level: form.level,
      type: form.type,
    })
  }
  return (
    <>
      <ScrollView style={styles.form} contentContainerStyle={styles.content}>
        <DateRange
          testID="alarms.filter.time"
          mode="datetime"
          isBounded
          title={localStr('lang_alarm_filter_time')}
          labels={{
            start: localStr('lang_alarm_filter_start_time'),
            end: localStr('lang_alarm_filter_end_time'),
          }}
          start={start}
          end={end}
          onChange={(name, date) => change({ [name]: date })}
        />
        <OptionGrid
          testID="alarms.filter.level"
          title={localStr('lang_alarm_filter_level')}
          options={LEVEL_TEXTS.map(text => localStr(text))}
          chosen={placesOf(LEVELS, form.level)}
          onChange={places => change({ level: valuesAt(LEVELS, places) })}
        />
        <OptionGrid
          testID="alarms.filter.type"
          title={localStr('lang_alarm_filter_type')}
          options={options.map(({ type }) => type)}
          columns={2}
          chosen={placesOf(codes, form.type)}
          onChange={places => change({ type: valuesAt(codes, places) })}
        />
      </ScrollView>
      <FilterButtons testID="alarms.filter" onReset={() => setForm({})} onApply={confirm} />
    </>
  )
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  content: { padding: 16 },
})
