import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/shell/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { colors } from '@/app/ui/theme/colors'
import { LoadingView } from '@/app/ui/widgets/LoadingView'

/** Stands for a picture that is on its way, or that the service does not have. */
export const AwaitedPicture = ({ isRefused }: { readonly isRefused: boolean }) =>
  isRefused ? (
    <View role="img" aria-label={localStr('app_load_failed')} style={styles.area}>
      <FontIcon type="photo" size={24} color={colors.GRAY} />
    </View>
  ) : (
    <LoadingView />
  )

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
