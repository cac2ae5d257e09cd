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
export function AwaitedPicture({ isRefused, isRoomy = false }: Props) {
  if (!isRefused) return <LoadingView />
  const text = localStr('lang_asset_image_loading_exception')
  return (
    <View role="img" aria-label={text} style={styles.area}>
      <FontIcon type="photo" size={isRoomy ? 48 : 24} color={colors.GRAY} />
      {isRoomy && <PlainText style={styles.text}>{text}</PlainText>}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  text: { fontSize: 15, color: colors.GRAY },
})
