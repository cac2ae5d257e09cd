import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { TextField } from '@/app/ui/form/TextField'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { EstimateText } from './timeEstimate'

type Props = {
  readonly estimate: EstimateText
  readonly onChange: (estimate: EstimateText) => void
}

const UNITS = ['1', '2'] as const

/** How long the work may take, in hours or in days. */
export const TimeEstimateRow = ({ estimate, onChange }: Props) => (
  <TextField
    testID="ticketForm.estimate"
    label={localStr('lang_ticket_create_duration')}
    placeholder={localStr('lang_ticket_create_duration_hint')}
    keyboardType="numeric"
    maxLength={8}
    value={estimate.text}
    onChangeText={text => onChange({ ...estimate, text })}
  >
    <View role="radiogroup" style={styles.units}>
      {UNITS.map((unit, index) => {
        const isChosen = unit === estimate.unit
        return (
          <Pressable
            key={unit}
            testID={`ticketForm.unit.${unit}`}
            role="radio"
            aria-checked={isChosen}
            hitSlop={{ top: 10, bottom: 10 }}
            style={[styles.unit, isChosen && styles.chosen]}
            onPress={() => onChange({ ...estimate, unit })}
          >
            <PlainText style={[styles.text, isChosen && styles.chosenText]}>
              {localStr('lang_ticket_create_duration_units')[index]}
            </PlainText>
          </Pressable>
        )
      })}
    </View>
  </TextField>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    units: {
      flexDirection: 'row',
      marginLeft: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: appTheme.vhBorderBase,
      overflow: 'hidden',
    },
    unit: { minWidth: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
    chosen: { backgroundColor: appTheme.vhBrandNomarl },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    chosenText: { color: appTheme.vhTextInverse },
  }),
)
