import dayjs from 'dayjs'
import { Image, ScrollView, StyleSheet, View } from 'react-native'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { Cell, LabelCell, PaperHead, Value } from '@/app/bills/shared/paper'
import { Table } from '@/app/bills/widgets/Table'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import {
  earthingText,
  FILL_FIELDS,
  ORDER_FIELDS,
  resultOf,
  wordsOf,
  type Mode,
} from './commandRules'

export type PaperField = (typeof ORDER_FIELDS)[number] | (typeof FILL_FIELDS)[number]

type Props = {
  readonly bill: CommandBill
  readonly mode: Mode
  readonly onChoose: (field: PaperField) => void
}

const EDITABLE: Readonly<Record<Mode, readonly string[]>> = {
  read: [],
  edit: ORDER_FIELDS,
  fill: FILL_FIELDS,
}

const STAMPS = {
  normal: { text: '正常', picture: require('@/app/images/bill/stamp_complete.png') },
  abnormal: { text: '异常', picture: require('@/app/images/bill/stamp_reject.png') },
}

function Result({ bill }: { readonly bill: CommandBill }) {
  const result = resultOf(bill)
  if (!result) return null
  const { text, picture } = STAMPS[result]
  return (
    <View style={styles.result}>
      <PlainText style={[styles.resultText, result === 'normal' && styles.normal]}>
        {text}
      </PlainText>
      <Image source={picture} style={styles.stamp} accessible={false} />
    </View>
  )
}

/** The command bill as it is printed. */
export function CommandPaper({ bill, mode, onChoose }: Props) {
  const { power, from, to } = wordsOf(bill)

  const value = (field: PaperField, label: string, text = bill[field] as string | undefined) => {
    const isEditable = EDITABLE[mode].includes(field)
    return (
      <Cell isHigh={field === 'powerOffReason'}>
        <Value label={label} text={text} onPress={isEditable ? () => onChoose(field) : undefined} />
      </Cell>
    )
  }
  const party = ({ who, when }: typeof from, name: PaperField, time: PaperField) => (
    <View style={styles.party}>
      <View style={styles.partyLabel}>
        <LabelCell text={who} isUpright />
      </View>
      <View style={styles.partyRows}>
        <Table grid="3;9;3;9" isFilling>
          <LabelCell text="姓名" />
          {value(name, who)}
          <LabelCell text={when} />
          {value(time, when)}
        </Table>
      </View>
    </View>
  )

  return (
    <ScrollView testID="bills.command" style={styles.page} contentContainerStyle={styles.content}>
      <PaperHead
        texts={[
          `单位：${bill.organization ?? ''}`,
          dayjs(bill.createdTime ?? bill.createTime).format('YYYY年MM月DD日'),
          `编号：${bill.code ?? ''}`,
        ]}
      />
      {party(from, 'commander', 'commandTime')}
      {party(to, 'commandReceiver', 'powerOffTime')}
      <View style={styles.table}>
        <Table grid="2;4;2;4;2;4;2;4;2;10;2;10">
          <LabelCell text={`${power}\n盘号`} />
          {value('circuitSerialNumber', `${power}盘号`)}
          <LabelCell text={`${power}\n回路`} />
          {value('circuitName', `${power}回路`)}
          <LabelCell text="是否挂接地线" />
          {value('isGroundWireConnected', '是否挂接地线', earthingText(bill))}
          <LabelCell text="检查电工姓名" />
          {value('checkedBy', '检查电工姓名')}
          <LabelCell text={`${power}\n原因`} />
          {value('powerOffReason', `${power}原因`)}
          <LabelCell text={`${power}\n结果`} />
          <View style={styles.resultCell}>
            <Result bill={bill} />
          </View>
        </Table>
      </View>
      <PlainText style={styles.rule}>* 规定：电话命令完后，受令者复诵一次</PlainText>
    </ScrollView>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: appTheme.vhBgContainer },
    content: { padding: 16 },
    party: { flexDirection: 'row', marginBottom: -1 },
    partyLabel: {
      width: 36,
      marginRight: -1,
      borderWidth: 1,
      borderColor: '#999',
    },
    partyRows: { flex: 1 },
    table: { marginTop: 16 },
    resultCell: { flex: 1, minHeight: 140, justifyContent: 'center' },
    result: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 24 },
    resultText: { ...textRoles.title, color: appTheme.vhTextPrimary },
    normal: { color: appTheme.vhBrandNomarl },
    stamp: { width: 82, height: 82 },
    rule: { ...textRoles.body, marginTop: 12, color: colors.ALARM_MIDDLE },
  }),
)
