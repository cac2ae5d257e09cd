import { useEffect, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { colors } from '@/app/ui/theme/colors'

/** What comes sooner needs no sign of life, which would only flash. */
const PATIENCE = 200

/** Takes all the space it is given while the first data of a screen load. */
export function LoadingView() {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  return (
    <View style={styles.area}>
      {isLate && (
        <ActivityIndicator
          size="large"
          color={colors.GREEN}
          accessibilityLabel={localStr('lang_loading_waiting')}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
