import type { ComponentProps } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { isEmptyString } from '@/app/core/common/commonUtils'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { textRoles } from '@/app/ui/theme/textRoles'
import { ExpandHeader } from '@/app/ui/widgets/ExpandHeader'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { InspectionRangeStatus } from './inspectionEnums'
import type { RangeEntry, RangeLists } from './inspectionRecords'

export { InspectionRangeStatus } from './inspectionEnums'

const TABS: readonly { readonly title: string; readonly value: 0 | 1 }[] = [
  { title: '待巡检', value: 0 },
  { title: '已完成', value: 1 },
]

type Props = Omit<ComponentProps<typeof ExpandHeader<number>>, 'content'> & {
  /** 0 shows what waits, 1 what is inspected. */
  readonly rangeIndex: 0 | 1
  readonly waiteRange: RangeLists
  readonly doneRange: RangeLists
  readonly canEdit?: boolean
  readonly onSwitchItem?: ComponentProps<typeof TabSwitchBar<(typeof TABS)[number]>>['onSwitchItem']
  readonly onPressWaitItem?: (entry: RangeEntry) => void
  readonly onPressDoneItem?: (entry: RangeEntry) => void
}

function chipColors(status: InspectionRangeStatus) {
  if (status === InspectionRangeStatus.creditCard) {
    return {
      backgroundColor: schemeColor('#e8f8f0', 'vhSuccessBg'),
      borderColor: schemeColor('#a3e5c3', 'vhSuccessBorder'),
      color: schemeColor('#19be6b', 'vhSuccessNormal'),
    }
  }
  if (status === InspectionRangeStatus.direct) {
    return {
      backgroundColor: schemeColor('#fffbe6', 'vhWarningBg'),
      borderColor: schemeColor('#fbce99', 'vhWarningBorder'),
      color: schemeColor('#f78500', 'vhWarningNormal'),
    }
  }
  return {
    backgroundColor: schemeColor('#F7F7F7', 'vhFill3'),
    borderColor: schemeColor('#BBBCC2', 'vhBorderBase'),
    color: schemeColor(appTheme.text.sub, 'vhTextPrimary'),
  }
}

type ChipsProps = {
  readonly title: string
  readonly entries?: readonly RangeEntry[]
  readonly canEdit?: boolean
  readonly onPress?: (entry: RangeEntry) => void
}

const Chips = ({ title, entries = [], canEdit, onPress }: ChipsProps) => (
  <>
    <PlainText style={styles.title}>{title}</PlainText>
    <View style={styles.chips}>
      {entries.map((entry, index) => {
        if (isEmptyString(entry.name)) return null
        const { color, ...box } = chipColors(entry.status)
        return (
          <Pressable
            key={index}
            accessibilityRole={canEdit ? 'button' : undefined}
            hitSlop={5}
            disabled={!canEdit}
            onPress={() => onPress?.(entry)}
            style={({ pressed }) => [styles.chip, box, pressed && styles.pressed]}
          >
            <PlainText style={[styles.name, { color }]}>{entry.name}</PlainText>
          </Pressable>
        )
      })}
    </View>
  </>
)

/** Where a round leads, in the form of its task: the scenes and devices that wait or are done. */
export function InspectionRangeItem({ rangeIndex, waiteRange, doneRange, ...props }: Props) {
  const { canEdit, onSwitchItem, onPressWaitItem, onPressDoneItem, ...header } = props
  const isWaiting = rangeIndex === 0
  const { scenes, devices } = isWaiting ? waiteRange : doneRange
  const chips = { canEdit, onPress: isWaiting ? onPressWaitItem : onPressDoneItem }
  return (
    <ExpandHeader
      {...header}
      content={
        <View style={styles.box}>
          <TabSwitchBar
            titles={TABS}
            selectedIndex={rangeIndex}
            normalCol={appTheme.vhTextPrimary}
            selectedCol={appTheme.vhBrandNomarl}
            onSwitchItem={onSwitchItem}
          />
          <View style={styles.rule} />
          <Chips title="场景巡检" entries={scenes} {...chips} />
          <Chips title="设备巡检" entries={devices} {...chips} />
        </View>
      }
    />
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: { paddingBottom: 12, borderRadius: 4, backgroundColor: appTheme.vhBgContainer },
    rule: {
      height: 1,
      marginHorizontal: 10,
      backgroundColor: schemeColor(appTheme.gray.primary, 'vhBorderSplit'),
    },
    title: {
      ...textRoles.body,
      marginTop: 12,
      marginHorizontal: 15,
      fontWeight: 'bold',
      color: appTheme.vhTextTitle,
    },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8, marginHorizontal: 15 },
    chip: {
      minHeight: 25,
      maxWidth: '100%',
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 13,
    },
    pressed: { opacity: 0.6 },
    name: { fontSize: 12, lineHeight: 18 },
  }),
)
