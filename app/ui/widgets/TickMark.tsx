import { StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'

/** The circle before a row that can be ticked; the row itself takes the press and says its state. */
export const TickMark = ({ isChosen }: { readonly isChosen: boolean }) => (
  <View style={[styles.ring, isChosen && styles.chosen]}>
    {isChosen && <FontIcon type="icon_check" size={10} color={appTheme.vhTextInverse} />}
  </View>
)

export const TICK_MARK_SIZE = 18

const styles = amStyleProxy(() =>
  StyleSheet.create({
    ring: {
      width: TICK_MARK_SIZE,
      height: TICK_MARK_SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: TICK_MARK_SIZE / 2,
      borderColor: appTheme.vhTextSecondary,
    },
    chosen: { borderColor: appTheme.vhBrandNomarl, backgroundColor: appTheme.vhBrandNomarl },
  }),
)
