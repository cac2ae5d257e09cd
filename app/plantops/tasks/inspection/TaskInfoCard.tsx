import { StyleSheet, View } from 'react-native'
import { ExpandHeader } from '@/app/ui/widgets/ExpandHeader'
import { BoxButton } from './BoxButton'
import { InspectionTaskType } from './inspectionEnums'
import type { TaskInfoGroup, TaskInfoRow } from './inspectionRecords'
import { MeterRows, ReadingInput } from './MeterRows'
import { TaskInfoItem } from './TaskInfoItem'
import { hasMeters } from './taskInfoRules'

type Props = {
  readonly group: TaskInfoGroup
  readonly onToggle: () => void
  readonly onReadMeters: () => void
  readonly onAnswer: (row: TaskInfoRow, result: string) => void
}

/** A group of items with the fields for their results. */
export function TaskInfoCard({ group, onToggle, onReadMeters, onAnswer }: Props) {
  const isMeters = group.inspectionTaskType === InspectionTaskType.chaoBi
  return (
    <ExpandHeader
      title={group.title}
      icon={group.icon}
      isExpand={group.isExpand}
      expandCallBack={onToggle}
      topRightContent={hasMeters(group) && <BoxButton text="自动抄表" onPress={onReadMeters} />}
      content={
        <View style={styles.rows}>
          {group.data.map(row =>
            isMeters ? (
              <MeterRows key={row.id} row={row}>
                <ReadingInput
                  label={row.itemName}
                  value={row.inspectResult}
                  onChange={text => onAnswer(row, text)}
                />
              </MeterRows>
            ) : (
              <TaskInfoItem key={row.id} row={row} onChange={text => onAnswer(row, text)} />
            ),
          )}
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({ rows: { marginHorizontal: 15, paddingBottom: 8 } })
