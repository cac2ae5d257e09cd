import { useState } from 'react'
import { useSelector } from 'react-redux'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { holds } from '@/app/bills/data/changeBill'
import { fillCommandBill, saveCommandBill } from '@/app/bills/data/commandRequests'
import { operationOfCommand } from '@/app/bills/operation/newOperationBill'
import { openOperationBill, showOperationBill } from '@/app/bills/operation/openOperationBill'
import { BillButtons } from '@/app/bills/shared/BillButtons'
import type { BillPage } from '@/app/bills/shared/useBill'
import { useEdits } from '@/app/bills/shared/useEdits'
import { sayWhy } from '@/app/bills/shared/warnings'
import { workOfCommand } from '@/app/bills/work/newWorkBill'
import { openWorkBill, showWorkBill } from '@/app/bills/work/openWorkBill'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { selectBillPermission } from '@/app/core/session/userSlice'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { useSettled } from '@/app/ui/widgets/useSettled'
import { CommandDialogs } from './CommandDialogs'
import { CommandPaper, type PaperField } from './CommandPaper'
import * as rules from './commandRules'
import { findNewCommand } from './findNewCommand'

type Props = SceneProps & {
  readonly page: BillPage<CommandBill>
  /** As the service holds it, or as a new one begins. */
  readonly bill: CommandBill
}

/** Writes, reads and completes one command bill. */
export function CommandBillForm({ page, bill, ...screen }: Props) {
  const { navigation } = screen
  const rights = useSelector(selectBillPermission)
  const customer = useSelector(selectCustomer)
  const isNew = bill.id === undefined
  const [opened, open] = useState<rules.Mode>(isNew ? 'edit' : 'read')
  const mode = rules.modeOf(bill, opened)
  const { shown, changes, hasChanges, edit, drop } = useEdits(bill, {
    openFor: mode === 'read' ? undefined : mode,
    isWriting: page.isWriting,
  })
  const isSettled = useSettled(mode)
  const [field, setField] = useState<PaperField>()
  const onBack = useLeaveQuestion(hasChanges)

  const toRead = () => {
    drop()
    open('read')
  }
  const save = async () => {
    if (!isNew && !hasChanges) {
      // The second of two quick taps on "edit" lands here.
      if (isSettled) toRead()
      return
    }
    if (rules.isReceivedTooEarly(shown)) return sayWhy('受令时间不能早于命令时间')
    const outcome = isNew
      ? await page.create({ ...saveCommandBill(shown), find: findNewCommand(shown) })
      : await page.change({
          write: now =>
            rules.canBeEdited(now) ? saveCommandBill({ ...now, ...changes }) : undefined,
          isMade: holds(changes),
        })
    if (outcome !== 'failed') toRead()
  }
  const fill = async () => {
    const { checkedBy, isGroundWireConnected } = shown
    const found = { checkedBy, isGroundWireConnected }
    const outcome = await page.change({
      write: now =>
        rules.canBeFilled(now)
          ? fillCommandBill({ ...found, commandTicketId: bill.id! })
          : undefined,
      isMade: holds<CommandBill>(found),
    })
    if (outcome !== 'failed') toRead()
  }

  const { operationTicketId, workTicketId } = bill
  const deeds: Readonly<Record<rules.Deed, () => void>> = {
    fill: () => open('fill'),
    operation: () =>
      operationTicketId === undefined
        ? openOperationBill(navigation, { initData: operationOfCommand(bill) })
        : showOperationBill(navigation, operationTicketId),
    work: () =>
      workTicketId === undefined
        ? openWorkBill(navigation, { initData: workOfCommand(bill, customer) })
        : showWorkBill(navigation, workTicketId),
  }

  const mayEdit = rights.command.canCreate && rules.canBeEdited(bill) && mode !== 'fill'
  const action =
    mode === 'edit'
      ? {
          label: '保存',
          isDisabled: !rules.isFilledIn(shown, rules.ORDER_FIELDS),
          onPress: () => void save(),
        }
      : { label: '编辑', onPress: () => open('edit') }
  const buttons =
    mode === 'fill'
      ? [
          { title: '取消', onPress: toRead },
          {
            title: '完成',
            isDisabled: !rules.isFilledIn(shown, rules.FILL_FIELDS),
            onPress: () => void fill(),
          },
        ]
      : rules.buttonsOf(bill, rights).map(({ deed, ...button }) => ({
          ...button,
          onPress: deeds[deed],
        }))

  return (
    <>
      <Screen
        {...screen}
        title={rules.wordsOf(bill).title}
        onBack={onBack}
        actions={mayEdit ? [action] : []}
      >
        {page.status === 'failed' && <FailureNotice onRetry={() => void page.reload()} />}
        <CommandPaper bill={shown} mode={mode} onChoose={setField} />
        {mode !== 'edit' && <BillButtons buttons={buttons} />}
      </Screen>
      <CommandDialogs
        bill={shown}
        isWriting={mode !== 'read'}
        field={field}
        onClose={() => setField(undefined)}
        onChange={edit}
      />
    </>
  )
}
