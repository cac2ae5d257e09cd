import { Pressable, StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { checkColor } from '@/modules/inventory-ticket/asset/checkColor'

type Props = {
  /** One of `CHECK`. */
  readonly state: number
  readonly title: string
  readonly count: number
  readonly onPress: () => void
}

/** How many devices of a stocktaking have one result. Opens them. */
export const CheckCount = ({ state, title, count, onPress }: Props) => (
  <Pressable
    testID={`tickets.count.${state}`}
    role="button"
    aria-label={`${title} ${count}`}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    onPress={onPress}
  >
    <View style={[styles.mark, { backgroundColor: checkColor(state) }]} />
    <PlainText style={styles.title} numberOfLines={1} maxFontSizeMultiplier={1.3}>
      {title}
    </PlainText>
    <View style={styles.line}>
      <PlainText style={styles.count} numberOfLines={1} maxFontSizeMultiplier={1.3}>
        {count}
      </PlainText>
      <FontIcon type="right-square" size={14} color={appTheme.vhTextSecondary} />
    </View>
  </Pressable>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    // As wide as its title needs: on a narrow phone, equal ones would cut the longest.
    tile: {
      flexGrow: 1,
      flexShrink: 1,
      paddingVertical: 6,
      paddingLeft: 10,
      paddingRight: 6,
      borderRadius: 6,
      backgroundColor: appTheme.vhFill4,
    },
    pressed: { opacity: 0.5 },
    mark: { position: 'absolute', top: 10, left: 0, width: 3, height: 12, borderRadius: 2 },
    title: { ...textRoles.note, color: appTheme.vhTextSecondary },
    line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    count: { ...textRoles.heading, color: appTheme.vhTextTitle },
  }),
)
