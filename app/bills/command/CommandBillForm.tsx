import { useState } from 'react'
import { useSelector } from 'react-redux'
import type { CommandBill } from '@/app/bills/data/billRecords'
import type { BillChange } from '@/app/bills/data/changeBill'
import { fillCommandBill, saveCommandBill } from '@/app/bills/data/commandRequests'
import type { Creation } from '@/app/bills/data/createBill'
import { holdsEdits, readsAlike } from '@/app/bills/data/enteredWork'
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
import { beforeNewCommand } from './beforeNewCommand'
import { CommandDialogs } from './CommandDialogs'
import { commandEditor, commandPaper, draftNameOf, ORDER } from './commandEditor'
import { CommandPaper, type PaperField } from './CommandPaper'
import * as rules from './commandRules'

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
  const editing = useEdits(bill, commandEditor, {
    name: draftNameOf(bill),
    isWriting: page.isWriting,
    look: bill.id === undefined ? beforeNewCommand : undefined,
  })
  const { mode, shown, edits, hasChanges } = editing
  const isSettled = useSettled(mode)
  /** What the open dialog asks about, and the bill as it read when the dialog opened. */
  const [asked, ask] = useState<{ readonly field: PaperField; readonly read: CommandBill }>()
  const onBack = useLeaveQuestion(hasChanges, editing.giveUp)

  const send = async (made: BillChange<CommandBill>, creation?: Creation<CommandBill>) => {
    if ((await page.change(made, creation)) === 'done') editing.close()
  }
  const save = async () => {
    const isNew = bill.id === undefined
    if (!isNew && !hasChanges) {
      // The second of two quick taps on "edit" lands here.
      if (isSettled) editing.close()
      return
    }
    if (rules.isReceivedTooEarly(shown)) return sayWhy('受令时间不能早于命令时间')
    const fits = editing.send()
    await send(
      {
        work: isNew ? editing.work : `save ${JSON.stringify(edits)}`,
        write: now =>
          rules.canBeEdited(now) && fits(now) ? saveCommandBill({ ...now, ...edits }) : undefined,
        isMade: now => holdsEdits(commandPaper, now, edits),
      },
      {
        call: saveCommandBill(shown),
        look: beforeNewCommand(shown, fits),
        isAlwaysDue: true,
        ...editing.tries,
      },
    )
  }
  const fill = () => {
    const { checkedBy, isGroundWireConnected } = shown
    const found = { checkedBy, isGroundWireConnected }
    return send({
      work: `fill ${JSON.stringify(found)}`,
      write: now =>
        rules.canBeFilled(now)
          ? fillCommandBill({ ...found, commandTicketId: bill.id! })
          : undefined,
      isMade: now => holdsEdits(commandPaper, now, found),
    })
  }

  /** Opens the bill that follows from this one, unless this one has changed since the user read it. */
  const make = async (deed: 'operation' | 'work') => {
    const link = deed === 'operation' ? 'operationTicketId' : 'workTicketId'
    const now = await page.confirm(
      fresh => fresh[link] === undefined && readsAlike(commandPaper, ORDER, bill, fresh),
    )
    if (!now) return
    if (deed === 'operation') openOperationBill(navigation, { initData: operationOfCommand(now) })
    else openWorkBill(navigation, { initData: workOfCommand(now, customer), order: now })
  }
  const { operationTicketId, workTicketId } = bill
  const deeds: Readonly<Record<rules.Deed, () => void>> = {
    fill: () => editing.open('fill'),
    operation: () =>
      operationTicketId === undefined
        ? void make('operation')
        : showOperationBill(navigation, operationTicketId),
    work: () =>
      workTicketId === undefined ? void make('work') : showWorkBill(navigation, workTicketId),
  }

  const mayEdit = rights.command.canCreate && rules.canBeEdited(bill) && mode !== 'fill'
  const action =
    mode === 'edit'
      ? {
          label: '保存',
          isDisabled: !rules.isFilledIn(shown, rules.ORDER_FIELDS),
          onPress: () => void save(),
        }
      : { label: '编辑', onPress: () => editing.open('edit') }
  const buttons =
    mode === 'fill'
      ? [
          { title: '取消', onPress: editing.close },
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
        <CommandPaper bill={shown} mode={mode} onChoose={field => ask({ field, read: bill })} />
        {mode !== 'edit' && <BillButtons buttons={buttons} />}
      </Screen>
      <CommandDialogs
        bill={shown}
        isWriting={mode !== 'read'}
        field={asked?.field}
        onClose={() => ask(undefined)}
        onChange={changes => editing.edit(changes, asked?.read)}
      />
    </>
  )
}
