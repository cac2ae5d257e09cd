import dayjs from 'dayjs'
import { Keyboard, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { TimeFormatYMDHM } from '@/app/core/common/commonUtils'
import { useAppDispatch } from '@/app/core/common/store'
import { selectHierarchy } from '@/app/core/session/commonSlice'
import { localStr } from '@/app/core/texts/localization'
import { changeTicketForm } from '@/app/tickets/data/actions/formActions'
import type { TicketForm } from '@/app/tickets/data/formRecords'
import { toast } from '@/app/ui/dialogs/toast'
import { DateRow } from '@/app/ui/form/DateRow'
import { TextField } from '@/app/ui/form/TextField'
import { ValueRow } from '@/app/ui/form/ValueRow'
import { useScene } from '@/app/ui/scene/scene'
import { openAssetPicker } from './assets/openAssetPicker'
import type { Changeable } from './formRules'
import { openExecutorPicker } from './openExecutorPicker'
import { NOTICE_SECONDS, sayMissing } from './sayMissing'
import { assetAt, rangeOf } from './sites'
import type { TicketSubject } from './ticketSubject'
import type { EstimateText } from './timeEstimate'
import { TimeEstimateRow } from './TimeEstimateRow'

const LONGEST_TITLE = 30
const LONGEST_CONTENT = 1000

type Props = {
  readonly subject: TicketSubject
  readonly form: TicketForm
  readonly may: Changeable
  readonly estimate: EstimateText
  readonly onEstimate: (estimate: EstimateText) => void
}

/** What is to be done, where, when and by whom. */
export function TicketFields({ subject, form, may, estimate, onEstimate }: Props) {
  const { navigation } = useScene()
  const dispatch = useAppDispatch()
  const change = (fields: Parameters<typeof changeTicketForm>[0]) =>
    dispatch(changeTicketForm(fields))
  const range = rangeOf(subject, form, useSelector(selectHierarchy))
  const assetIds = form.assets.map(({ assetId }) => assetId)

  function changeTitle(title: string) {
    if (title.length > LONGEST_TITLE) {
      toast.showInfo(localStr('lang_ticket_edit_title_tip'), undefined, NOTICE_SECONDS)
    }
    change({ title: title.slice(0, LONGEST_TITLE) })
  }
  function chooseAssets() {
    if (!range) return
    const { site, nodes } = range
    Keyboard.dismiss()
    openAssetPicker(navigation, {
      siteId: site.id,
      nodes,
      chosen: assetIds,
      // Other people may work on other assets.
      onSubmit: assets =>
        change({ assets: assets.map(asset => assetAt(site, asset)), executors: [] }),
    })
  }
  function chooseExecutors() {
    if (assetIds.length === 0) return sayMissing('lang_ticket_valid_select_assets')
    Keyboard.dismiss()
    openExecutorPicker(navigation, {
      assetIds,
      chosen: form.executors,
      onDone: executors => change({ executors }),
    })
  }

  return (
    <>
      <View style={styles.gap} />
      <TextField
        testID="ticketForm.title"
        placeholder={localStr('lang_ticket_edit_title_tip2')}
        editable={may.title}
        value={form.title}
        onChangeText={changeTitle}
      />
      {may.content && (
        <TextField
          testID="ticketForm.content"
          placeholder={localStr('lang_ticket_edit_content_tip')}
          multiline
          numberOfLines={7}
          maxLength={LONGEST_CONTENT}
          value={form.content}
          onChangeText={content => change({ content })}
        />
      )}
      <View style={styles.gap} />
      <ValueRow
        testID="ticketForm.assets"
        label={localStr('lang_create_alarm_ticket_asset_range')}
        value={form.assets.map(({ assetName }) => assetName).join(',')}
        numberOfLines={2}
        onPress={may.assets ? chooseAssets : undefined}
      />
      <DateRow
        testID="ticketForm.start"
        label={localStr('lang_ticket_create_start_time')}
        mode="datetime"
        value={dayjs(form.startTime).toDate()}
        // Work orders for a plan have a day, and no time.
        say={() => form.startTime}
        minimum={new Date()}
        onChange={
          may.startTime
            ? time => change({ startTime: dayjs(time).format(TimeFormatYMDHM) })
            : undefined
        }
      />
      <TimeEstimateRow estimate={estimate} onChange={onEstimate} />
      <ValueRow
        testID="ticketForm.executors"
        label={localStr('lang_create_alarm_ticket_executor')}
        value={form.executors.map(({ userName }) => userName).join(',')}
        numberOfLines={2}
        onPress={chooseExecutors}
      />
    </>
  )
}

const styles = StyleSheet.create({ gap: { height: 10 } })
