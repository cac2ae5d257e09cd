import { StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { colors } from '@/app/ui/theme/colors'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly isRefused: boolean
  /** There is room for words, as there is none on a thumbnail. */
  readonly isRoomy?: boolean
}

/** Stands for a picture that is on its way, or that the service does not have. */
export const AwaitedPicture = ({ isRefused, isRoomy = false }: Props) =>
  isRefused ? (
    <View role="img" aria-label={localStr('app_load_failed')} style={styles.area}>
      <FontIcon type="photo" size={isRoomy ? 48 : 24} color={colors.GRAY} />
      {isRoomy && <PlainText style={styles.text}>{localStr('app_load_failed')}</PlainText>}
    </View>
  ) : (
    <LoadingView />
  )

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { fontSize: 15, color: colors.GRAY },
})
