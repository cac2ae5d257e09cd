/*
 * Draws one row in a list of field logs: the author, a second line with the time and the start of
 * the text, and the first picture as a small tile. The row keeps no state and hands the whole log
 * back through the press callbacks. It is memoized, so it is not drawn again by its parent while
 * the log and both callbacks stay the same references.
 */
import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { shownTime } from '@/app/ui/format/shownTime'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly log: FieldLog
  /** Steady functions: the list draws a row again when one of them changes. */
  readonly onPress: (log: FieldLog) => void
  readonly onLongPress: (log: FieldLog) => void
}

/** A field log: who wrote it, when, and how it begins. */
export const AssetLogRow = memo(function AssetLogRow({ log, onPress, onLongPress }: Props) {
  // A text of nothing but spaces counts as empty: it is trimmed away and 无附加文本 stands in its
  // place.
  const { Id, CreateUserName, UpdateTime, Content, Pictures } = log
  // Undefined for a log without pictures; the tile is then left out and the texts take its room.
  const [picture] = Pictures
  return (
    <Pressable
      testID={`assets.log.${Id}`}
      role="button"
      style={styles.row}
      onPress={() => onPress(log)}
      onLongPress={() => onLongPress(log)}
    >
      <View style={styles.texts}>
        <PlainText numberOfLines={1} style={styles.author}>
          {CreateUserName}
        </PlainText>
        <PlainText numberOfLines={1} style={styles.content}>
          {`${shownTime(UpdateTime, 'minute')} ${Content.trim() || '无附加文本'}`}
        </PlainText>
      </View>
      {picture && <PictureTile imageKey={picture.PictureId} width={70} height={55} />}
    </Pressable>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 74,
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 12,
      paddingHorizontal: 16,
      paddingVertical: 8,
      backgroundColor: appTheme.vhBgContainer,
    },
    texts: { flex: 1 },
    author: { ...textRoles.row, color: appTheme.vhTextTitle },
    content: { ...textRoles.note, color: appTheme.vhTextSecondary },
  }),
)
