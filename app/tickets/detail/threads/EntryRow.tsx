/*
 * Draws one log or message as a text on top, its pictures below, and a foot with author, time and,
 * if known, the place. Text and foot are separate touch areas that share their handlers, while the
 * pictures lie outside both, so that a tap on one opens the viewer and not the row. The row is
 * memoised: it draws again only when one of its props changes by identity.
 */
import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import { shownTime } from '@/app/ui/format/shownTime'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { EntryPictures } from './EntryPictures'
import type { ThreadKind } from './threadRules'

type Props = {
  /**
   * Names the fields to read: a log shows CreateUserName and UpdateTime, a message UserName and
   * CreateTime.
   */
  readonly kind: ThreadKind
  readonly entry: TicketLog
  /** One line of pictures is enough where the row leads to the rest. */
  readonly showsAllPictures?: boolean
  /** Steady functions: a list draws a row again when one of them changes. */
  readonly onPress?: (entry: TicketLog) => void
  readonly onLongPress: (entry: TicketLog) => void
}

/** A work log or a message of an order. */
export const EntryRow = memo(function EntryRow(props: Props) {
  const { kind, entry, showsAllPictures, onPress, onLongPress } = props
  const { Id, Content, Pictures, Location } = entry
  // Without `onPress` this stays undefined rather than becoming a function that does nothing, so
  // the head also gets no button role. The long press is there in either case.
  const touch = {
    onPress: onPress && (() => onPress(entry)),
    onLongPress: () => onLongPress(entry),
  }
  // The limit of 4 is one full line only as long as EntryPictures puts four in a line. Of six
  // pictures the row then draws four.
  return (
    <View style={styles.row}>
      {/* The pictures between them are buttons of their own. */}
      <Pressable
        testID={`thread.row.${Id}`}
        role={onPress && 'button'}
        style={styles.head}
        {...touch}
      >
        <PlainText style={styles.text}>{(Content || '无附加文本').trim()}</PlainText>
      </Pressable>
      <EntryPictures pictures={Pictures} most={showsAllPictures ? undefined : 4} />
      <Pressable accessible={false} style={styles.foot} {...touch}>
        <View style={styles.line}>
          <PlainText numberOfLines={1} style={[styles.note, styles.author]}>
            {entry[kind.author]}
          </PlainText>
          <PlainText numberOfLines={1} style={styles.note}>
            {shownTime(entry[kind.time], 'minute')}
          </PlainText>
        </View>
        {!!Location && (
          <View style={styles.line}>
            <FontIcon type="arrow_location" size={11} color={appTheme.vhTextSecondary} />
            <PlainText numberOfLines={2} style={[styles.note, styles.author]}>
              {Location}
            </PlainText>
          </View>
        )}
      </Pressable>
    </View>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { backgroundColor: appTheme.vhBgContainer },
    head: { paddingTop: 16, paddingHorizontal: 16 },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    foot: { paddingTop: 6, paddingBottom: 16, paddingHorizontal: 16 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    note: { ...textRoles.note, color: appTheme.vhTextSecondary },
    author: { flexShrink: 1 },
  }),
)
