/*
 * Draws one inspection log of a task: the risk and its level at the top, then the harm, the
 * suggestion and the place, and at the end the pictures. Each of these is a field with a Value and
 * possibly a remark, so the text is read from the Value while the whole field goes to remarkOf.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { PictureGrid } from '@/app/media/pictures/PictureGrid'
import { Level } from '@/app/tickets/detail/widgets/ticketBadges'
import type { InspectionLog, Noted } from '@/app/tickets/service/model/serviceRecords'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { tilesOf } from '@/app/tickets/service/log/logPictures'
import type { RemarkOf } from './useRemarks'

type Props = {
  readonly log: InspectionLog
  /**
   * Used only in the testIDs: 2 gives "task.log.2" and, for the button, "task.log.2.more".
   */
  readonly place: number
  /**
   * Called for each field, with or without a value, and decides itself what to show beside it.
   */
  readonly remarkOf: RemarkOf
  /** Without it, the log is only read. */
  readonly onMore?: () => void
}

/** What was found at one place, and what is to be done about it. */
export function InspectionLogItem({ log, place, remarkOf, onMore }: Props) {
  // Any of these fields may be missing or have no Value, which is why the code below reads them
  // with "?.".
  const { RiskDescription: risk, Priority, RiskHarm: harm, Suggestion, Location, Images } = log
  // Without a value the label and its colon still stand, so a reader sees that nothing was
  // entered. The label for the remark is passed separately from the one that is shown.
  const line = (label: string, remarkLabel: string, field?: Noted<string> | null) => (
    <View style={styles.line}>
      <PlainText style={styles.text}>{`${label}：${field?.Value ?? ''}`}</PlainText>
      {remarkOf(remarkLabel, field)}
    </View>
  )
  // The harm gets its line only when it holds more than spaces. The "!!" is needed there: an empty
  // string left over from the check would be rendered as bare text, which React Native does not
  // allow outside a Text. The remark on the pictures has a line of its own beneath the grid.
  return (
    <View style={styles.log} testID={`task.log.${place}`}>
      <View style={styles.header}>
        <View style={styles.heading}>
          <PlainText style={styles.title}>{risk?.Value}</PlainText>
          {remarkOf('风险描述', risk)}
          <Level level={Priority?.Value} />
          {remarkOf('优先级', Priority)}
        </View>
        {onMore && (
          <Pressable
            testID={`task.log.${place}.more`}
            role="button"
            aria-label={localStr('app_more')}
            hitSlop={12}
            onPress={onMore}
          >
            <FontIcon type="icon_more" size={18} color={appTheme.vhTextSecondary} />
          </Pressable>
        )}
      </View>
      {!!harm?.Value?.trim() && line('风险危害', '风险危害', harm)}
      {line('建议', '建议', Suggestion)}
      {line('发现位置', '发现位置', Location)}
      <PictureGrid pictures={tilesOf(Images?.Value)} />
      <View style={styles.line}>{remarkOf('图片', Images)}</View>
    </View>
  )
}

/**
 * The heading takes the room that the button leaves and wraps within it, so a long risk does not
 * push the button off the row. In a line the text shrinks for the same reason, to keep its remark
 * in view.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    log: {
      paddingVertical: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    header: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 12 },
    heading: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
    title: { ...textRoles.row, color: appTheme.vhTextTitle },
    line: { flexDirection: 'row', alignItems: 'center', marginTop: 4, columnGap: 6 },
    text: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextPrimary },
  }),
)
