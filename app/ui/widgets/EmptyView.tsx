/*
 * Centres a picture and a line of text in the room that its parent gives. Picture and colour are
 * both chosen while drawing, from the applied scheme.
 */
import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { appTheme, isDarkMode } from '@/app/ui/theme/appTheme'

type Props = {
  /**
   * Missing or empty, it gives way to the general text in the user's language.
   */
  readonly emptyText?: string
  readonly style?: StyleProp<ViewStyle>
}

/** Stands where a list or a page has nothing to show. */
export function EmptyView({ emptyText, style }: Props) {
  // Each path is written out, since the bundler finds pictures only by literal `require` calls.
  const picture = isDarkMode()
    ? require('@/app/images/empty_box/empty_box_dark.png')
    : require('@/app/images/empty_box/empty_box.png')
  return (
    <View style={[styles.container, style]}>
      <Image source={picture} style={styles.picture} resizeMode="contain" accessible={false} />
      <Text style={[styles.text, { color: appTheme.vhTextDisabled }]}>
        {emptyText || localStr('lang_empty_data')}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 64, height: 40 },
  text: { marginTop: 8, marginHorizontal: 24, fontSize: 14, textAlign: 'center' },
})
