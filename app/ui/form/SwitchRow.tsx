import { StyleSheet, Switch, View } from 'react-native'
import { appTheme } from '@/app/ui/theme/appTheme'
import { FormRow, type RowProps } from './FormRow'

type Props = RowProps & {
  readonly value: boolean
  readonly onChange: (value: boolean) => void
  readonly isDisabled?: boolean
}

/** Browsers have a colour of their own for it while it is on. */
const BROWSER_THUMB: object = { activeThumbColor: 'white' }

/** A row that is on or off. */
export const SwitchRow = ({ value, onChange, isDisabled, testID, ...row }: Props) => (
  <FormRow {...row}>
    <View style={styles.end}>
      <Switch
        testID={testID}
        accessibilityLabel={row.label}
        value={value}
        disabled={isDisabled}
        onValueChange={onChange}
        trackColor={{ true: appTheme.vhBrandNomarl, false: appTheme.vhBorderBase }}
        thumbColor="white"
        {...BROWSER_THUMB}
        ios_backgroundColor={appTheme.vhBorderBase}
      />
    </View>
  </FormRow>
)

const styles = StyleSheet.create({
  // A phone's switch is higher than a line of text.
  end: { flex: 1, height: 24, alignItems: 'flex-end', justifyContent: 'center' },
})
