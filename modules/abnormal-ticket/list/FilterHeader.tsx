import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { HeaderButton } from './HeaderButton'

type Props = { readonly onOpen: () => void; readonly onClear: () => void }

/** Takes the place of the week while a filter applies. */
export const FilterHeader = ({ onOpen, onClear }: Props) => (
  <>
    <View style={styles.bar}>
      <PlainText style={styles.title} accessibilityRole="header">
        {localStr('lang_ticket_filter')}
      </PlainText>
      <View style={styles.button}>
        <HeaderButton
          testID="tickets.filter"
          icon="filter"
          label={localStr('lang_ticket_filter')}
          onPress={onOpen}
        />
      </View>
    </View>
    <Pressable
      testID="tickets.filter.clear"
      accessibilityRole="button"
      hitSlop={8}
      style={styles.clear}
      onPress={onClear}
    >
      <PlainText style={styles.clearText}>{localStr('lang_ticket_clear_filter')}</PlainText>
    </Pressable>
  </>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: { minHeight: 32, alignItems: 'center', justifyContent: 'center' },
    title: { fontSize: 17, lineHeight: 24, fontWeight: '500', color: appTheme.vhTextInverse },
    button: { position: 'absolute', right: 16 },
    clear: {
      height: 31,
      justifyContent: 'center',
      marginVertical: 12,
      marginHorizontal: 12,
      borderRadius: 14,
      backgroundColor: appTheme.vhTextInverse,
    },
    clearText: { textAlign: 'center', fontSize: 14, color: appTheme.vhBrandNomarl },
  }),
)
