import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { readingKeyboard } from '@/app/ui/form/readingKeyboard'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import type { TaskInfoRow } from './inspectionRecords'

type Meter = Pick<TaskInfoRow, 'itemName' | 'tagName' | 'range' | 'unit'>
type LineProps = {
  readonly label: string
  readonly isBold?: boolean
  readonly children: ReactNode
}

const Line = ({ label, isBold, children }: LineProps) => (
  <View style={styles.line}>
    <PlainText style={[styles.label, isBold && styles.bold]}>{label}</PlainText>
    {children}
  </View>
)
const Value = ({ children }: { readonly children: ReactNode }) => (
  <PlainText style={styles.value}>{children}</PlainText>
)

/** One meter: what it measures, the normal range, and in the last line its reading. */
export const MeterRows = ({
  row,
  children,
}: {
  readonly row: Meter
  readonly children: ReactNode
}) => (
  <View style={styles.meter}>
    <Line label="巡检项" isBold>
      <Value>{row.itemName}</Value>
    </Line>
    <Line label="抄表点">
      <Value>{row.tagName ?? '-'}</Value>
    </Line>
    <Line label="正常范围">
      <Value>{row.range}</Value>
    </Line>
    <Line label="单位">
      <Value>{row.unit}</Value>
    </Line>
    <Line label="数值">{children}</Line>
  </View>
)

type ReadingProps = {
  readonly label?: string
  readonly value: string | null | undefined
  readonly editable?: boolean
  readonly onChange: (text: string) => void
}

export const ReadingInput = ({ label, value, editable = true, onChange }: ReadingProps) => (
  <PlainTextInput
    accessibilityLabel={label}
    value={value ?? ''}
    placeholder="请输入"
    placeholderTextColor={appTheme.vhTextDisabled}
    keyboardType={readingKeyboard()}
    maxLength={10}
    editable={editable}
    onChangeText={onChange}
    style={[styles.value, styles.input, !editable && styles.locked]}
  />
)

export const ReadingText = ({ value }: Pick<ReadingProps, 'value'>) => <Value>{value ?? '-'}</Value>

const styles = amStyleProxy(() =>
  StyleSheet.create({
    meter: { borderTopWidth: 1, borderTopColor: appTheme.vhBorderSplit },
    line: { minHeight: 40, flexDirection: 'row', alignItems: 'center' },
    label: { ...textRoles.body, width: 90, color: appTheme.vhTextSecondary },
    bold: { fontWeight: 'bold', color: appTheme.vhTextTitle },
    value: {
      ...textRoles.body,
      flex: 1,
      minWidth: 0,
      textAlign: 'right',
      color: appTheme.vhTextPrimary,
    },
    input: { alignSelf: 'stretch', padding: 0, color: appTheme.vhTextTitle },
    locked: { color: appTheme.vhTextSecondary },
  }),
)
