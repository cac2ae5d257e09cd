import { StyleSheet, View } from 'react-native'
import { FROM_WORK, type OperationBill } from '@/app/bills/data/billRecords'
import { Cell, LabelCell, PaperHead, Value } from '@/app/bills/shared/paper'
import { circuitText } from '@/app/bills/widgets/circuitText'
import { Table } from '@/app/bills/widgets/Table'
import { useSingleTaps, useSteady } from '@/app/core/common/useSteady'
import { shownTime } from '@/app/ui/format/shownTime'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Button } from '@/app/ui/widgets/Button'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import type { Asked } from './OperationDialogs'
import { stepLook, switchWord, type Stage } from './operationRules'
import { OperationSignatures } from './OperationSignatures'
import { StepCell, StepNumber } from './StepCell'

type Props = {
  readonly bill: OperationBill
  readonly stage: Stage | 'edit'
  readonly onAsk: (asked: Asked) => void
  readonly onEdit: (changes: Partial<OperationBill>) => void
  readonly onTick: (place: number) => void
}

/** A short bill is filled up with empty rows. */
const LEAST_ROWS = 12

/** A short value stands below its label: beside it, times would break in the middle. */
const Line = ({ label, text }: { readonly label: string; readonly text?: string }) => (
  <Cell>
    <PlainText style={styles.text}>{label}</PlainText>
    <PlainText style={styles.text}>{text}</PlainText>
  </Cell>
)

/** The operation bill as it is printed. */
export function OperationPaper({ bill, stage, onAsk, onEdit, onTick }: Props) {
  const isEditing = stage === 'edit'
  const { operationStepList: steps = [], circuitName, circuitSerialNumber } = bill
  const rows = Math.max(steps.length, LEAST_ROWS)
  // What a command has ordered is not chosen again.
  const isChosenHere = isEditing && bill.ticketType === FROM_WORK

  const choice = (label: string, asked: Asked, text?: string, suffix?: string) => (
    <Cell>
      <PlainText style={styles.text}>{label}</PlainText>
      <Value label={label} text={text} onPress={() => onAsk(asked)} />
      {suffix && <PlainText style={styles.text}>{suffix}</PlainText>}
    </Cell>
  )
  const circuit =
    circuitName && circuitText({ name: circuitName, serialNumber: circuitSerialNumber })

  const onWrite = useSteady((place: number, content: string) =>
    onEdit({
      operationStepList: steps.map((step, index) =>
        index === place ? { ...step, content } : step,
      ),
    }),
  )
  const onRemove = useSingleTaps((place: number) =>
    onEdit({ operationStepList: steps.filter((_, index) => index !== place) }),
  )
  const onAdd = useSteady((beside: number) => onAsk({ beside }))
  const onTickStep = useSteady(onTick)
  const step = (place: number) =>
    steps[place] && (
      <StepCell
        key={`step ${place}`}
        text={steps[place].content}
        place={place}
        look={stepLook(bill, place, stage)}
        onWrite={onWrite}
        onAdd={onAdd}
        onRemove={onRemove}
        onTick={onTickStep}
      />
    )

  const canComment = isEditing || stage === 'doing'
  return (
    <KeyboardScrollView
      testID="bills.operation"
      style={styles.page}
      contentContainerStyle={[styles.content, stage === 'complete' && styles.stamped]}
    >
      <PaperHead texts={[`单位：${bill.organization ?? ''}`, `编号：${bill.code ?? ''}`]} />
      <Table grid={`3.5;3.5;5;6;6;12;2;10${';2;10'.repeat(rows + 1)}`}>
        {isChosenHere ? (
          choice('发令人：', 'commander', bill.commander)
        ) : (
          <Line label="发令人：" text={bill.commander} />
        )}
        {isChosenHere ? (
          choice('受令人：', 'commandReceiver', bill.commandReceiver)
        ) : (
          <Line label="受令人：" text={bill.commandReceiver} />
        )}
        <Line label="发令时间：" text={shownTime(bill.commandTime, 'minute')} />
        <Line label="开始操作时间：" text={bill.operationBeginTime} />
        <Line label="结束操作时间：" text={bill.operationEndTime} />
        {isChosenHere ? (
          choice(`操作任务：${switchWord(bill.operationType)}`, 'circuit', circuit, '高压电源')
        ) : (
          <Cell>
            <PlainText style={styles.text}>操作任务：{bill.operationTask}</PlainText>
          </Cell>
        )}
        <LabelCell text="顺序" />
        <View style={styles.steps}>
          <PlainText style={styles.text}>项目操作</PlainText>
          {isEditing && (
            <Button
              kind="quiet"
              text={steps.length > 0 ? '重新添加' : '添加'}
              disabled={bill.circuitHierarchyId === undefined}
              onClick={() => onAsk('template')}
              textStyle={textRoles.body}
            />
          )}
        </View>
        {Array.from({ length: rows }, (_, place) => [
          <StepNumber key={`number ${place}`} place={steps[place] && place} />,
          step(place),
        ]).flat()}
        <LabelCell text={canComment ? '备注\n(选填)' : '备注'} />
        <Cell>
          {canComment ? (
            <PlainTextInput
              testID="bills.comment"
              accessibilityLabel="备注"
              placeholder="请输入"
              placeholderTextColor={appTheme.vhTextDisabled}
              value={bill.comment ?? ''}
              onChangeText={comment => onEdit({ comment })}
              style={styles.text}
            />
          ) : (
            stage === 'complete' && <PlainText style={styles.text}>{bill.comment}</PlainText>
          )}
        </Cell>
      </Table>
      <OperationSignatures
        bill={bill}
        isReading={stage === 'read'}
        onSign={isEditing ? field => onAsk({ sign: field }) : undefined}
      />
    </KeyboardScrollView>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: appTheme.vhBgContainer },
    content: { padding: 16 },
    // The last lines can be drawn up from below the stamp.
    stamped: { paddingBottom: 190 },
    text: { ...textRoles.body, color: appTheme.vhTextTitle },
    steps: {
      flex: 1,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
    },
  }),
)
