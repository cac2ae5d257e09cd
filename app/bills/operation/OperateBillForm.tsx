import { useMemo, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { FINISHED, type OperationBill } from '@/app/bills/data/billRecords'
import { showCommandBill } from '@/app/bills/command/openCommandBill'
import { BillButtons, type BillButton } from '@/app/bills/shared/BillButtons'
import type { BillPage } from '@/app/bills/shared/useBill'
import { useEdits } from '@/app/bills/shared/useEdits'
import { askBeforeVoiding } from '@/app/bills/shared/warnings'
import { showWorkBill } from '@/app/bills/work/openWorkBill'
import { selectBillPermission } from '@/app/core/session/userSlice'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { beforeNewOperation } from './beforeNewOperation'
import { OperationDialogs, type Asked } from './OperationDialogs'
import { OperationPaper } from './OperationPaper'
import { draftNameOf, operationEditor, withSignaturesGone } from './operationEditor'
import { canBeEdited, canBeSaved, isAllDone, originOf } from './operationRules'
import { useOperationWrites } from './useOperationWrites'
import { useRemarkQuestion } from './useRemarkQuestion'

type Props = SceneProps & {
  readonly page: BillPage<OperationBill>
  /** As the service holds it, or as a new one begins. */
  readonly bill: OperationBill
}

/** Writes one operation bill, and leads through its steps. */
export function OperateBillForm({ page, bill, ...screen }: Props) {
  const { navigation } = screen
  const { command, job, operate } = useSelector(selectBillPermission)
  const editor = useMemo(() => operationEditor(Boolean(operate.canExe)), [operate.canExe])
  const editing = useEdits(bill, editor, {
    name: draftNameOf(bill),
    isWriting: page.isWriting,
    look: bill.id === undefined ? beforeNewOperation : undefined,
  })
  const { mode, shown, hasChanges } = editing
  /** What the open dialog asks about, and the bill as it read when the dialog opened. */
  const [asked, ask] = useState<{ readonly what: Asked; readonly read: OperationBill }>()
  const onBack = useLeaveQuestion(hasChanges, editing.giveUp)
  useRemarkQuestion(bill, editing, page.isWriting)
  // A draft that is taken up again keeps the time at which the bill was first begun.
  const begun = bill.id === undefined ? { commandTime: shown.commandTime } : undefined
  const edit = (changes: Partial<OperationBill>, read?: OperationBill) => {
    // A remark that was typed and taken back must not delete one that a colleague writes.
    const isTakenBack = changes.comment === (bill.comment ?? '') && !editing.isBeingSent
    if (isTakenBack) editing.drop('comment')
    else editing.edit({ ...begun, ...withSignaturesGone(changes) }, read)
  }

  const openCommandBill = () => showCommandBill(navigation, bill.commandTicketId!)
  const writes = useOperationWrites({ page, bill, editing, openCommandBill })

  const origin = originOf(bill, { command, job })
  const showOrigin = {
    command: { title: '查看命令票', onPress: openCommandBill },
    work: { title: '查看工作票', onPress: () => showWorkBill(navigation, bill.workTicketId!) },
  }
  const linked: readonly BillButton[] = origin ? [{ ...showOrigin[origin], isOutlined: true }] : []
  const reject: BillButton = {
    title: '作废',
    isOutlined: true,
    onPress: () => askBeforeVoiding(() => void writes.reject()),
  }
  const buttons: Readonly<Record<typeof mode, readonly BillButton[]>> = {
    edit: [],
    read: operate.canExe
      ? [...linked, reject, { title: '开始操作', onPress: () => void writes.begin() }]
      : linked,
    doing: [
      reject,
      { title: '结束操作', isDisabled: !isAllDone(bill), onPress: () => void writes.finish() },
    ],
    complete: linked,
  }

  const isEditing = mode === 'edit'
  const actions = isEditing
    ? [{ label: '保存', isDisabled: !canBeSaved(shown), onPress: () => void writes.save() }]
    : [{ label: '编辑', isShown: canBeEdited(bill), onPress: () => editing.open('edit') }]

  return (
    <>
      <Screen {...screen} title="操作票" onBack={onBack} actions={operate.canCreate ? actions : []}>
        {page.status === 'failed' && <FailureNotice onRetry={() => void page.reload()} />}
        <View style={styles.paper}>
          <OperationPaper
            bill={shown}
            stage={mode}
            onAsk={what => ask({ what, read: bill })}
            onEdit={edit}
            onTick={place => void writes.tick(place)}
          />
          {mode === 'complete' && (
            <Image
              source={
                bill.status === FINISHED
                  ? require('@/app/images/bill/stamp_complete.png')
                  : require('@/app/images/bill/stamp_reject.png')
              }
              accessibilityLabel={bill.status === FINISHED ? '已完成' : '已作废'}
              style={styles.stamp}
            />
          )}
        </View>
        <BillButtons buttons={buttons[mode]} />
      </Screen>
      <OperationDialogs
        bill={shown}
        isWriting={isEditing}
        asked={asked?.what}
        onClose={() => ask(undefined)}
        onChange={changes => edit(changes, asked?.read)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  paper: { flex: 1 },
  stamp: {
    position: 'absolute',
    bottom: 85,
    alignSelf: 'center',
    width: 90,
    height: 90,
    // What it lies on stays readable.
    opacity: 0.6,
    pointerEvents: 'none',
  },
})
