import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { textRoles } from '@/app/ui/theme/textRoles'
import { ExpandHeader } from '@/app/ui/widgets/ExpandHeader'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { RowButtons, type RowButton } from '../../common/RowButtons'
import { GroupBar } from '../common/GroupBar'
import { TextBox } from '../common/TextBox'
import { BoxButton } from './BoxButton'
import { InspectionTaskStatus, InspectionTaskType } from './inspectionEnums'
import type { InspectionTaskGroup, InspectionTaskRow } from './inspectionRecords'
import { MeterRows, ReadingInput, ReadingText } from './MeterRows'

export { InspectionTaskStatus, InspectionTaskType } from './inspectionEnums'

type Maybe<T> = T | null | undefined
type OnRow = (id: Id, taskId: Maybe<Id>, taskProjectId: Maybe<Id>) => void
type OnText = (text: string, ...row: Parameters<OnRow>) => void
type OnGroup = (id: Id, sceneId: Maybe<Id>, deviceId: Maybe<Id>) => void

type Callbacks = {
  readonly resultsTextDidChange?: OnText
  readonly valueTextChange?: OnText
  readonly saveCallBack?: OnRow
  readonly editCallBack?: OnRow
  readonly cancelCallBack?: OnRow
  readonly onPressAutoCB?: (group: InspectionTaskGroup) => void
  readonly onPressInputNormal?: OnGroup
  readonly taskExpandCallBack?: OnGroup
}
type Props = Omit<ComponentProps<typeof ExpandHeader<number>>, 'content'> &
  Callbacks & {
    readonly data: readonly InspectionTaskGroup[]
    readonly canEdit?: boolean
  }
type RowProps = Callbacks & { readonly row: InspectionTaskRow; readonly canEdit: boolean }

const { new: NEW, editInit: EDIT_INIT, editing: EDITING, view: VIEW } = InspectionTaskStatus

function Steps({ row, saveCallBack, editCallBack, cancelCallBack }: RowProps) {
  const { id, taskId, taskProjectId, status } = row
  const call = (callback: Maybe<OnRow>) => () => callback?.(id, taskId, taskProjectId)
  const save: RowButton = { text: '确定', isFilled: true, onPress: call(saveCallBack) }
  const edit: RowButton = { text: '编辑', isFilled: true, onPress: call(editCallBack) }
  const cancel: RowButton = { text: '取消', onPress: call(cancelCallBack) }
  const buttons = { [NEW]: [save], [EDIT_INIT]: [edit], [EDITING]: [cancel, save], [VIEW]: null }
  const shown = buttons[status]
  return shown && <RowButtons buttons={shown} color={schemeColor('#10357E', 'vhOthersGeekblue')} />
}

function Judgement(props: RowProps) {
  const { row, canEdit, resultsTextDidChange } = props
  const { id, taskId, taskProjectId } = row
  return (
    <View style={styles.row}>
      <PlainText style={[styles.label, styles.bold]}>项目名称</PlainText>
      <PlainText style={styles.text}>{row.itemName}</PlainText>
      <PlainText style={styles.label}>巡检内容</PlainText>
      <PlainText style={styles.text}>{row.content}</PlainText>
      <PlainText style={styles.label}>巡检结果</PlainText>
      {canEdit ? (
        <TextBox
          label={row.itemName}
          value={row.results}
          maxLength={1000}
          onChange={text => resultsTextDidChange?.(text, id, taskId, taskProjectId)}
        />
      ) : (
        <PlainText style={styles.text}>{row.results ?? '-'}</PlainText>
      )}
      <Steps {...props} />
    </View>
  )
}

function Meter(props: RowProps) {
  const { row, canEdit, valueTextChange } = props
  const { id, taskId, taskProjectId, status } = row
  return (
    <View style={styles.row}>
      <MeterRows row={row}>
        {canEdit ? (
          <ReadingInput
            label={row.itemName}
            value={row.value}
            editable={status === NEW || status === EDITING}
            onChange={text => valueTextChange?.(text, id, taskId, taskProjectId)}
          />
        ) : (
          <ReadingText value={row.value} />
        )}
      </MeterRows>
      <Steps {...props} />
    </View>
  )
}

type GroupProps = Callbacks & { readonly group: InspectionTaskGroup; readonly canEdit: boolean }

function Group({ group, canEdit, ...callbacks }: GroupProps) {
  const { id, sceneId, deviceId, isExpand } = group
  const isMeters = group.inspectionTaskType === InspectionTaskType.chaoBi
  const hasTags = group.inspectionTasks.some(({ tagAbbreviation }) => !!tagAbbreviation)
  const Row = isMeters ? Meter : Judgement
  let action = null
  if (canEdit && !isMeters) {
    const fill = () => callbacks.onPressInputNormal?.(id, sceneId, deviceId)
    action = <BoxButton text="填写正常" onPress={fill} />
  } else if (canEdit && hasTags) {
    action = <BoxButton text="自动抄表" onPress={() => callbacks.onPressAutoCB?.(group)} />
  }
  return (
    <View style={styles.group}>
      <GroupBar
        title={group.title}
        isExpand={isExpand}
        onToggle={() => callbacks.taskExpandCallBack?.(id, sceneId, deviceId)}
        action={action}
      />
      {isExpand &&
        group.inspectionTasks.map(row => (
          <Row key={row.id} row={row} canEdit={canEdit} {...callbacks} />
        ))}
    </View>
  )
}

/** The items of a round in the form of its task. Its owner moves the rows between their states. */
export const InspectionTaskItem = ({ data, canEdit = false, ...props }: Props) => (
  <ExpandHeader
    {...props}
    content={
      <View style={styles.groups}>
        {data.map(group => (
          <Group key={group.id} group={group} canEdit={canEdit} {...props} />
        ))}
      </View>
    }
  />
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    groups: { marginHorizontal: 15, borderRadius: 4 },
    group: { marginBottom: 10 },
    row: {
      paddingHorizontal: 12,
      borderBottomWidth: 1,
      borderBottomColor: appTheme.vhBorderSplit,
    },
    label: { ...textRoles.body, marginTop: 8, color: appTheme.vhTextSecondary },
    bold: { fontWeight: 'bold', color: appTheme.vhTextTitle },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
  }),
)
