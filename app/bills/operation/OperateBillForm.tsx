import { useState } from 'react'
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
import { OperationDialogs, type Asked } from './OperationDialogs'
import { OperationPaper } from './OperationPaper'
import {
  canBeEdited,
  canBeSaved,
  isAllDone,
  NO_SIGNATURES,
  originOf,
  stageOf,
} from './operationRules'
import { useOperationWrites } from './useOperationWrites'

type Props = SceneProps & {
  readonly page: BillPage<OperationBill>
  /** As the service holds it, or as a new one begins. */
  readonly bill: OperationBill
}

/** Writes one operation bill, and leads through its steps. */
export function OperateBillForm({ page, bill, ...screen }: Props) {
  const { navigation } = screen
  const { command, job, operate } = useSelector(selectBillPermission)
  const isNew = bill.id === undefined
  const [isOpened, setOpened] = useState(false)
  // Somebody may have begun the bill that is being edited here.
  const isEditing = isNew || (isOpened && canBeEdited(bill))
  const stage = isEditing ? 'edit' : stageOf(bill, Boolean(operate.canExe))
  // Whoever changes a bill has it signed again.
  const written = isEditing && !isNew ? { ...bill, ...NO_SIGNATURES } : bill
  const { shown, changes, hasChanges, edit, drop } = useEdits(written, {
    openFor: stage === 'edit' || stage === 'doing' ? stage : undefined,
    isWriting: page.isWriting,
  })
  const [asked, ask] = useState<Asked>()
  const onBack = useLeaveQuestion(hasChanges)

  const openCommandBill = () => showCommandBill(navigation, bill.commandTicketId!)
  const writes = useOperationWrites({
    page,
    shown,
    changes,
    openCommandBill,
    onWritten() {
      drop()
      setOpened(false)
    },
  })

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
  const buttons: Readonly<Record<typeof stage, readonly BillButton[]>> = {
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

  const actions = isEditing
    ? [{ label: '保存', isDisabled: !canBeSaved(shown), onPress: () => void writes.save() }]
    : [{ label: '编辑', isShown: canBeEdited(bill), onPress: () => setOpened(true) }]

  return (
    <>
      <Screen {...screen} title="操作票" onBack={onBack} actions={operate.canCreate ? actions : []}>
        {page.status === 'failed' && <FailureNotice onRetry={() => void page.reload()} />}
        <View style={styles.paper}>
          <OperationPaper
            bill={shown}
            stage={stage}
            onAsk={ask}
            onEdit={edit}
            onTick={place => void writes.tick(place)}
          />
          {stage === 'complete' && (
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
        <BillButtons buttons={buttons[stage]} />
      </Screen>
      <OperationDialogs
        bill={shown}
        isWriting={isEditing}
        asked={asked}
        onClose={() => ask(undefined)}
        onChange={edit}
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
