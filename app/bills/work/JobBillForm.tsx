import { useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { showCommandBill } from '@/app/bills/command/openCommandBill'
import { loadUnbindAssets } from '@/app/bills/data/billLists'
import type { CommandBill } from '@/app/bills/data/billRecords'
import { readsAlike } from '@/app/bills/data/enteredWork'
import type { WorkBill } from '@/app/bills/data/workBill'
import { showOperationBill } from '@/app/bills/operation/openOperationBill'
import { BillButtons } from '@/app/bills/shared/BillButtons'
import type { BillPage } from '@/app/bills/shared/useBill'
import { useEdits } from '@/app/bills/shared/useEdits'
import { sayWhy } from '@/app/bills/shared/warnings'
import { selectBillPermission } from '@/app/core/session/userSlice'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { WorkDialogs, type Asked } from './dialogs/WorkDialogs'
import { maySign } from './itemStates'
import { isFilled, isSignature, type ItemKey } from './jobBillKeys'
import { actionsOf, buttonsOf, needsOperations, type Deed } from './jobBillStates'
import { WorkSheet } from './layout/WorkSheet'
import { openOperationsOf, stepsOf, withoutStep } from './safetyMeasures'
import { useListOf } from './useListOf'
import { useWorkWrites } from './useWorkWrites'
import { draftNameOf, ISSUED, withSignatureGone, workEditor, workPaper } from './workEditor'
import type { Edits } from './workEdits'

type Props = SceneProps & {
  readonly page: BillPage<WorkBill>
  /** As the service holds it, or as a new one begins. */
  readonly bill: WorkBill
  /** Who gave the order for the work, where its command bill has led here. */
  readonly parties?: Pick<WorkBill, 'commander' | 'commandReceiver'>
  /** The command bill that a new one is made from. */
  readonly order?: CommandBill
}

/** Why an item can't be chosen yet. */
function missingFor(key: ItemKey, bill: WorkBill): string | undefined {
  if (key === 'ASSETS' && !isFilled(bill, 'GZDD')) return '请先选择工作地点'
  if (key === 'GZDD' && !isFilled(bill, 'BDS')) return '请先选择变电所'
  return undefined
}

/** Leads a work bill from its issuer over the safety measures and the work to its return. */
export function JobBillForm({ page, bill, parties, order, ...screen }: Props) {
  const { navigation } = screen
  const rights = useSelector(selectBillPermission)
  const editor = useMemo(() => workEditor(rights.job), [rights.job])
  const editing = useEdits(bill, editor, {
    name: draftNameOf(bill, order),
    isWriting: page.isWriting,
  })
  const { mode: state, shown, hasChanges } = editing
  const [asked, askFor] = useState<Asked>()
  /** The bill as it read when the open dialog was opened. */
  const [read, setRead] = useState(bill)
  const ask = (what?: Asked) => {
    askFor(what)
    setRead(bill)
  }
  const edit = (edits: Edits, basis?: WorkBill) => editing.edit(withSignatureGone(edits), basis)
  const onBack = useLeaveQuestion(hasChanges, editing.giveUp)
  const free = useListOf(bill, loadUnbindAssets, needsOperations(bill))

  const openCommandBill = () => showCommandBill(navigation, bill.commandTicketId!)
  const writes = useWorkWrites({
    page,
    bill,
    editing,
    rights: rights.job,
    order,
    openCommandBill,
  })

  const tap = (key: ItemKey, label: string) => {
    const why = isSignature(key)
      ? !maySign(key, rights.job) && '无操作权限'
      : missingFor(key, shown)
    if (why) sayWhy(why)
    else ask({ item: key, label })
  }
  const deeds: Readonly<Record<Deed, () => void>> = {
    command: openCommandBill,
    link: () => ask('link'),
    switch: () => {
      const [only, ...others] = openOperationsOf(bill)
      if (others.length === 0) showOperationBill(navigation, only!.id!)
      else ask('switch')
    },
    operation: () =>
      void page
        .confirm(now => readsAlike(workPaper, ISSUED, bill, now))
        .then(now => now && ask('operation')),
  }

  return (
    <>
      <Screen
        {...screen}
        title="工作票"
        onBack={onBack}
        actions={actionsOf(state, shown, rights.job, hasChanges).map(({ opens, ...action }) => ({
          ...action,
          onPress: () => (opens ? editing.open(opens) : void writes.save()),
        }))}
      >
        {page.status === 'failed' && <FailureNotice onRetry={() => void page.reload()} />}
        <WorkSheet
          bill={shown}
          state={state}
          onTap={tap}
          onEdit={edits => edit(edits)}
          onTemplate={() => (isFilled(shown, 'ASSETS') ? ask('template') : sayWhy('请先选择回路'))}
          onStep={(deed, place) =>
            deed === 'remove'
              ? edit({ 'safetyMeasure.safetyMeasureItems': withoutStep(stepsOf(shown), place) })
              : ask({ [deed]: place } as Asked)
          }
          onComplete={from => void writes.finishGroup(from)}
        />
        <BillButtons
          buttons={buttonsOf(state, bill, rights, free.data).map(({ deed, ...button }) => ({
            ...button,
            onPress: deeds[deed],
          }))}
        />
      </Screen>
      <WorkDialogs
        bill={shown}
        state={state}
        free={free.data}
        parties={parties}
        asked={asked}
        onAsk={ask}
        onEdit={edits => edit(edits, read)}
        onSign={(key, signKey) => void writes.sign(key, signKey, read)}
        onLink={id => void writes.link(id)}
      />
    </>
  )
}
