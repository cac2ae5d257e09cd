import { StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { appTheme } from '@/app/ui/theme/appTheme'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'

type Props = {
  /** Empties the form. */
  readonly onReset: () => void
  readonly onApply: () => void
  /** The filter's own; the buttons add ".reset" and ".ok". */
  readonly testID: string
}

/** Below a filter: nothing applies before it is confirmed. */
export const FilterButtons = ({ onReset, onApply, testID }: Props) => (
  <BottomBar height={64} backgroundColor={appTheme.vhBgElevated}>
    <Button
      testID={`${testID}.reset`}
      kind="secondary"
      text={localStr('lang_alarm_filter_reset')}
      onClick={onReset}
      style={styles.button}
    />
    <Button
      testID={`${testID}.ok`}
      text={localStr('lang_alarm_time_picker_ok')}
      onClick={onApply}
      style={styles.button}
    />
  </BottomBar>
)

const styles = StyleSheet.create({ button: { flex: 1 } })
