/*
 * Edits a copy of the list's filter and hands it to the caller when the user confirms. Each field
 * writes its change into the local form, and confirming checks the order of the two days before
 * `doFilter` gets the result. If the days are the wrong way round, an alert appears and the form
 * stays as it is. Resetting is left to the caller.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { DateRange } from '@/app/ui/form/DateRange'
import { FilterButtons } from '@/app/ui/form/FilterButtons'
import { OptionGrid } from '@/app/ui/form/OptionGrid'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { isInverted, type AbnormalTicketFilter } from '../ticketFilter'
import { DAY } from '../week/weeks'

type Props = {
  /**
   * Only the first render reads this as the form's start value; a later change of the prop does
   * not reach a form that is already mounted.
   */
  readonly filter: AbnormalTicketFilter
  readonly doFilter: (filter: AbnormalTicketFilter) => void
  readonly doReset: () => void
}

/**
 * In layout units, not physical pixels. The limit itself still counts as wide: 360 gives three
 * columns, 359 gives two.
 */
const NARROW = 360

/** The form of the list's filter; nothing applies before it is confirmed. */
export function AbnormalTicketFilterView({ filter, doFilter, doReset }: Props) {
  const [form, setForm] = useState(filter)
  // Three of the longer English words do not fit beside each other there.
  const columns = useWindowDimensions().width < NARROW ? 2 : 3
  // Builds on the form of the current render, so values that change together belong in one call; a
  // second call from the same render would drop the first one's change.
  const change = (values: Partial<AbnormalTicketFilter>) => setForm({ ...form, ...values })

  const confirm = () => {
    // A name of blanks alone becomes empty, and `queryOf` then leaves the title out of the query.
    const ticketName = form.ticketName.trim()
    // Days are compared as "YYYY-MM-DD" text, which sorts like the dates. From 2024-05-10 to
    // 2024-05-09 is refused; the same day twice passes.
    if (!isInverted(form)) return doFilter({ ...form, ticketName })
    modalAlert.alert(localStr('lang_alert_title'), localStr('lang_ticket_select_time_invalid'))
  }
  const name = localStr('lang_ticket_name')
  // The date range works with Date objects and the form with day strings, so values are converted
  // both ways and the time of day is dropped. The option grids store positions, which `queryOf`
  // looks up in `TYPES` and `STATES`; the option texts must therefore keep the order of those
  // lists.
  return (
    <>
      <ScrollView
        style={styles.form}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <PlainText style={styles.title}>{name}</PlainText>
        <PlainTextInput
          testID="tickets.filter.name"
          accessibilityLabel={name}
          style={styles.input}
          value={form.ticketName}
          placeholder={localStr('lang_ticket_filter_input')}
          placeholderTextColor={appTheme.vhTextDisabled}
          returnKeyType="done"
          onChangeText={ticketName => change({ ticketName })}
        />
        <DateRange
          testID="tickets.filter.time"
          title={localStr('lang_ticket_filter_time')}
          labels={{
            start: localStr('lang_ticket_filter_start_time'),
            end: localStr('lang_ticket_filter_end_time'),
          }}
          start={dayjs(form.StartTime).toDate()}
          end={dayjs(form.EndTime).toDate()}
          onChange={(end, date) =>
            change({ [end === 'start' ? 'StartTime' : 'EndTime']: dayjs(date).format(DAY) })
          }
        />
        <OptionGrid
          testID="tickets.filter.type"
          title={localStr('lang_ticket_filter_show_type')}
          options={localStr('lang_ticket_filter_types')}
          columns={columns}
          chosen={form.selectTypes}
          onChange={selectTypes => change({ selectTypes })}
        />
        <OptionGrid
          testID="tickets.filter.state"
          title={localStr('lang_ticket_filter_status')}
          options={localStr('lang_ticket_status_type')}
          columns={columns}
          chosen={form.selectStatus}
          onChange={selectStatus => change({ selectStatus })}
        />
      </ScrollView>
      <FilterButtons testID="tickets.filter" onReset={doReset} onApply={confirm} />
    </>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    form: { flex: 1 },
    content: { padding: 16 },
    title: { marginBottom: 8, fontSize: 13, lineHeight: 20, color: appTheme.vhTextSecondary },
    input: {
      minHeight: 36,
      marginBottom: 20,
      paddingHorizontal: 10,
      paddingVertical: 6,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      fontSize: 14,
      color: appTheme.vhTextTitle,
    },
  }),
)
