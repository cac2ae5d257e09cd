import { Image, Pressable, StyleSheet, View } from 'react-native'
import { readingKeyboard } from '@/app/ui/form/readingKeyboard'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { TextBox } from '../common/TextBox'
import { DropDown } from './DropDown'
import { TaskType } from './inspectionEnums'
import type { TaskInfoRow } from './inspectionRecords'
import { optionsOf, yesAndNo } from './taskInfoRules'

type Props = { readonly row: TaskInfoRow; readonly onChange: (result: string) => void }

const OPTION_HEIGHT = 44
const MOST_OPTIONS = 6

const labelOf = ({ itemName, content }: TaskInfoRow) => `${itemName ?? ''}-${content ?? ''}`

function Choices({ row, onChange }: Props) {
  const [yes, no] = yesAndNo(row)
  const { inspectResult } = row
  const isAnswered = inspectResult !== null && inspectResult !== undefined
  const choices = [
    { word: '是', result: yes, isChosen: isAnswered && inspectResult === yes },
    { word: '否', result: no, isChosen: isAnswered && inspectResult !== yes },
  ]
  return choices.map(({ word, result, isChosen }) => (
    <Pressable
      key={word}
      role="radio"
      aria-checked={isChosen}
      accessibilityLabel={`${labelOf(row)} ${word}`}
      onPress={() => onChange(result)}
      style={styles.choice}
    >
      <Image
        source={
          isChosen
            ? require('@/app/images/ovrum/checkbox/check_box_selected.png')
            : require('@/app/images/ovrum/checkbox/check_box_normal.png')
        }
      />
      <PlainText style={styles.word}>{word}</PlainText>
    </Pressable>
  ))
}

function Control({ row, onChange }: Props) {
  const label = labelOf(row)
  if (row.taskType === TaskType.checkbox) return <Choices row={row} onChange={onChange} />
  if (row.taskType === TaskType.dropdown) {
    const options = optionsOf(row)
    return (
      <DropDown
        label={label}
        options={options}
        value={row.inspectResult}
        defaultText="请选择"
        listHeight={OPTION_HEIGHT * Math.min(options.length, MOST_OPTIONS)}
        shift={12}
        onSelect={(_, text) => onChange(text)}
      />
    )
  }
  return (
    <PlainTextInput
      accessibilityLabel={label}
      value={row.inspectResult ?? ''}
      placeholder="请输入数字"
      placeholderTextColor={appTheme.vhTextDisabled}
      keyboardType={readingKeyboard()}
      maxLength={10}
      onChangeText={onChange}
      style={styles.number}
    />
  )
}

/** An item that is judged, with the control for its answer. */
export function TaskInfoItem({ row, onChange }: Props) {
  const label = <PlainText style={styles.label}>{labelOf(row)}</PlainText>
  if (row.taskType === undefined) return <View style={styles.rule} />
  if (row.taskType !== TaskType.text) {
    return (
      <View style={[styles.line, styles.rule]}>
        {label}
        <Control row={row} onChange={onChange} />
      </View>
    )
  }
  return (
    <View style={styles.block}>
      {label}
      <TextBox
        label={labelOf(row)}
        value={row.inspectResult}
        maxLength={1000}
        onChange={onChange}
      />
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    line: { minHeight: 54, flexDirection: 'row', alignItems: 'center' },
    rule: { borderBottomWidth: 1, borderBottomColor: appTheme.vhBorderSplit },
    block: { paddingVertical: 12 },
    label: { ...textRoles.body, flex: 1, marginRight: 8, color: appTheme.vhTextSecondary },
    number: {
      width: 110,
      alignSelf: 'stretch',
      padding: 0,
      fontSize: 14,
      textAlign: 'right',
      color: appTheme.vhTextTitle,
    },
    choice: {
      minWidth: 48,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'flex-end',
      marginLeft: 8,
    },
    word: { ...textRoles.body, marginLeft: 6, color: appTheme.vhTextTitle },
  }),
)
