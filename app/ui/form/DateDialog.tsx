import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getLanguage, localStr } from '@/app/core/texts/localization'
import { DialogButtons } from '@/app/ui/dialogs/DialogButtons'
import { TopDialog } from '@/app/ui/dialogs/TopDialog'
import { amStyleProxy, appTheme, isDarkMode } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { DatePicker, isPickerDialog } from '@/platform/DatePicker'
import { within, type DateMode } from './dates'

type Props = {
  readonly mode?: DateMode
  /** What it opens with; now, unless given. */
  readonly value?: Date
  readonly minimum?: Date
  readonly maximum?: Date
  readonly title?: string
  readonly onConfirm: (date: Date) => void
  readonly onCancel: () => void
}

/** Asks for a day, a time or both. Its owner draws it while it asks. */
export function DateDialog({ mode = 'date', minimum, maximum, onCancel, ...props }: Props) {
  const [date, setDate] = useState(() => within(props.value ?? new Date(), minimum, maximum))
  const confirm = (chosen: Date) => props.onConfirm(within(chosen, minimum, maximum))
  const picker = (
    <DatePicker
      mode={mode}
      value={date}
      minimum={minimum}
      maximum={maximum}
      language={getLanguage()}
      isDark={isDarkMode()}
      accent={appTheme.vhBrandNomarl}
      onChange={isPickerDialog ? confirm : setDate}
      onCancel={onCancel}
    />
  )
  if (isPickerDialog) return picker

  const { title = localStr(mode === 'time' ? 'app_choose_time' : 'lang_alarm_time_picker_title') } =
    props
  return (
    // A filter's panel stays open below: an iPhone would open a second modal only after that.
    <TopDialog label={title} onBack={onCancel}>
      <View testID="date.dialog" style={styles.box}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {title}
        </PlainText>
        {picker}
        <DialogButtons
          buttons={[
            {
              text: localStr('lang_alarm_time_picker_cancel'),
              onPress: onCancel,
              testID: 'date.cancel',
            },
            {
              text: localStr('lang_alarm_time_picker_ok'),
              onPress: () => confirm(date),
              testID: 'date.confirm',
            },
          ]}
        />
      </View>
    </TopDialog>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      width: 336,
      maxWidth: '100%',
      maxHeight: '100%',
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: appTheme.vhBgElevated,
    },
    title: {
      ...textRoles.heading,
      marginVertical: 12,
      textAlign: 'center',
      color: appTheme.vhTextTitle,
    },
  }),
)
