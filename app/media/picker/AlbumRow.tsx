/*
 * One row of the album list: a cover picture, the album's name on a single line and the number of
 * its photos. The whole width takes the press, and what a press does is up to the caller.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { AlbumRecord } from './albums'

type Props = { readonly album: AlbumRecord; readonly onPress: () => void }

/**
 * Without a cover photo the image has no source, and its background fills the same square, so the
 * names stay aligned.
 */
export const AlbumRow = ({ album, onPress }: Props) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.row}>
    <View style={styles.inside}>
      <Image source={album.demoImage && { uri: album.demoImage.uri }} style={styles.cover} />
      <View style={styles.texts}>
        <PlainText numberOfLines={1} style={styles.name}>
          {album.displayName}
        </PlainText>
        <PlainText style={styles.count}>{album.count}</PlainText>
      </View>
    </View>
  </Pressable>
)

/**
 * The dividing line belongs to the inner view and so starts 16 from the edge. A row is 95 high
 * while the cover is its tallest part: 12 + 70 + 12, and 1 for the line.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { paddingHorizontal: 16, backgroundColor: schemeColor('white', 'vhBgContainer') },
    inside: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      paddingVertical: 12,
      borderBottomWidth: 1,
      borderColor: schemeColor(colors.LINE, 'vhBorderSplit'),
    },
    cover: { width: 70, height: 70, backgroundColor: appTheme.vhBgLayout },
    texts: { flex: 1 },
    name: { fontSize: 18, color: schemeColor('#333', 'vhTextTitle') },
    count: { fontSize: 16, color: schemeColor('#999', 'vhTextSecondary') },
  }),
)
