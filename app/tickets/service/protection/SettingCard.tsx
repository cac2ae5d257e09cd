/*
 * Draws the recorded settings of one side as a card, or an empty note when there are none.
 * SECTIONS drives the layout: each section names the keys under which its current, time and curve
 * are found in the log. Every value is shown together with what remarkOf returns for it, and the
 * low-voltage side also gets its pictures.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { GreenLabel } from '@/app/tickets/detail/widgets/ticketBadges'
import type { ProtectionSettingLog } from '@/app/tickets/service/model/serviceRecords'
import type { RemarkOf } from '@/app/tickets/service/task/useRemarks'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { curveText, SECTIONS, unitOf } from './settingForm'
import { ShownSettingPictures } from './ShownSettingPictures'

type Props = {
  readonly title: string
  /**
   * Chooses the unit of the currents, and leaves the pictures out when true.
   */
  readonly isHigh: boolean
  /**
   * Null when nothing is recorded for this side yet.
   */
  readonly log: ProtectionSettingLog | null
  /**
   * Gets the label and the whole field rather than its text, as remarks are kept beside the Value.
   */
  readonly remarkOf: RemarkOf
  /** Without it, the settings are only read. */
  readonly onEdit?: () => void
  /**
   * Names the card and, with an ending, its button: "setting.high" gives "setting.high.edit".
   */
  readonly testID: string
}

/** How the protection of one side is set. */
export function SettingCard({ title, isHigh, log, remarkOf, onEdit, testID }: Props) {
  // Stays undefined without onEdit, so neither form of the card gets a button. Otherwise the log
  // decides between the look and label for adding and those for editing, while the handler is the
  // same.
  const edit = onEdit && (
    <Pressable
      testID={`${testID}.edit`}
      role="button"
      aria-label={localStr(log ? 'app_edit' : 'app_add')}
      hitSlop={12}
      onPress={onEdit}
    >
      <FontIcon
        type={log ? 'icon_edit_pencil' : 'icon_circle_add'}
        size={20}
        color={appTheme.vhBrandNomarl}
      />
    </Pressable>
  )
  // The code below reads the log's fields directly and relies on this return.
  if (!log) {
    return (
      <Card title={title} aside={edit} testID={testID}>
        <EmptyView emptyText="暂无巡检日志" style={styles.empty} />
      </Card>
    )
  }
  // The value is the finished text with its unit, while the field is the entry it was taken from
  // and is needed only for the remark.
  const item = (
    label: string,
    value: string,
    field: ProtectionSettingLog[keyof ProtectionSettingLog],
  ) => (
    <View style={styles.item}>
      <PlainText style={styles.value}>{value}</PlainText>
      <PlainText style={styles.label}>{label}</PlainText>
      {remarkOf(label, field)}
    </View>
  )
  return (
    <Card title={title} aside={edit} testID={testID}>
      {SECTIONS.map(section => {
        // Each of the three may be missing. On the low-voltage side a first current of 3 is shown
        // as "3Ir" and one of 0 as "0Ir"; without a value only the unit is left.
        const [current, time, curve] = [log[section.current], log[section.time], log[section.curve]]
        return (
          <View key={section.title}>
            <GreenLabel title={section.title} />
            <View style={styles.items}>
              {item(
                `I${section.title}`,
                `${current?.Value ?? ''}${unitOf(section, isHigh)}`,
                current,
              )}
              {item(`t${section.title}`, `${time?.Value ?? ''}s`, time)}
              {item('保护曲线', curveText(curve?.Value), curve)}
            </View>
          </View>
        )
      })}
      <GreenLabel title="建议" />
      <View style={styles.line}>
        <PlainText style={styles.text}>{log.Suggestion?.Value}</PlainText>
        {remarkOf('建议', log.Suggestion)}
      </View>
      {!isHigh && (
        <ShownSettingPictures images={log.Images} remark={remarkOf('图片', log.Images)} />
      )}
    </Card>
  )
}

/**
 * Equal shares of the row keep current, time and curve in three columns, however long their texts
 * or remarks are.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    empty: { paddingVertical: 32 },
    items: { flexDirection: 'row', marginBottom: 20 },
    item: { flex: 1, alignItems: 'center', rowGap: 4 },
    value: { ...textRoles.title, fontWeight: 'normal', color: appTheme.vhTextTitle },
    label: { ...textRoles.body, color: appTheme.vhTextSecondary },
    line: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 6 },
    text: { ...textRoles.body, flexShrink: 1, color: appTheme.vhTextPrimary },
  }),
)
