import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { colors } from '@/app/ui/theme/colors'

/** Takes all the space it is given while the first data of a screen load. */
export function LoadingView() {
  return (
    <View style={styles.area}>
      <ActivityIndicator
        size="large"
        color={colors.GREEN}
        accessibilityLabel={localStr('lang_loading_waiting')}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
