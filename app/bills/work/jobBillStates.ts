import type { WorkBill } from '@/app/bills/data/workBill'
import type { UnboundCircuits } from '@/app/bills/data/billLists'
import type { BillPermissions } from '@/app/core/session/billPermissions'
import { areFilled, crewOf, isFilled, type ItemKey } from './jobBillKeys'
import { DONE, openOperationsOf } from './safetyMeasures'

/** How a saved bill stands. */
type SavedState = 'READ' | 'AUTH_CHECK' | 'DUTY_WAITING_SIGN' | 'FINISHED' | 'RECYCLED'
/** What a user has opened it for. */
export type OpenState =
  'EDIT' | 'SAFE_DOING' | 'ORDER_DOING' | 'DUTY_CHANGING' | 'DUTY_SIGNING' | 'WAITING_RECYCLE'
export type JobBillState = SavedState | OpenState

/** Before it is received, a bill belongs to its issuer; after that, its safety measures come first. */
function savedState(bill: WorkBill, mayExecute: boolean): SavedState {
  if (isFilled(bill, 'HS_SIGN')) return 'RECYCLED'
  if (isFilled(bill, 'JX_RESULT')) return 'FINISHED'
  if (areFilled(bill, 'BD_OLD', 'BD_NOW', 'BD_TIME') && !isFilled(bill, 'BD_SIGN')) {
    return 'DUTY_WAITING_SIGN'
  }
  if (!isFilled(bill, 'TABLE_SIGN2')) return 'READ'
  const { safetyMeasureItems: steps = [] } = bill.safetyMeasure ?? {}
  const done = steps.filter(({ operateStatus }) => operateStatus === DONE)
  if (done.length === 0) return mayExecute ? 'AUTH_CHECK' : 'READ'
  return done.length === steps.length ? 'READ' : 'AUTH_CHECK'
}

const isReceived = (bill: WorkBill) => isFilled(bill, 'TABLE_SIGN2')
export const isPermitted = (bill: WorkBill) => areFilled(bill, 'XK_TIME', 'XK_SIGN1', 'XK_SIGN2')
export const isEnded = (bill: WorkBill) =>
  areFilled(bill, 'ZJ_TIME', 'ZJ_SIGN1', 'ZJ_SIGN2', 'ZJ_JDD', 'ZJ_GROUP', 'ZJ_SIGN3')

/** Somebody else may have taken the bill further since it was opened here. */
const OPENED_FROM: Readonly<Record<OpenState, (bill: WorkBill, saved: SavedState) => boolean>> = {
  EDIT: (bill, saved) => saved === 'READ' && !isReceived(bill),
  SAFE_DOING: (_, saved) => saved === 'AUTH_CHECK',
  ORDER_DOING: (bill, saved) => saved === 'READ' && isReceived(bill),
  DUTY_CHANGING: (bill, saved) => saved === 'READ' && isPermitted(bill) && !isEnded(bill),
  DUTY_SIGNING: (_, saved) => saved === 'DUTY_WAITING_SIGN',
  WAITING_RECYCLE: (_, saved) => saved === 'FINISHED',
}

export const isOpenState = (state: JobBillState): boolean => state in OPENED_FROM

type JobRights = BillPermissions['job']

/** How the bill shows to a user who has opened it for this, or for nothing. */
export function stateOf(bill: WorkBill, { canExe }: JobRights, opened?: OpenState): JobBillState {
  if (bill.id === undefined) return 'EDIT'
  const saved = savedState(bill, Boolean(canExe))
  return opened && OPENED_FROM[opened](bill, saved) ? opened : saved
}

const ISSUED: readonly ItemKey[] = [
  'BDS',
  'GZNR',
  'GZDD',
  'JH_START',
  'JH_END',
  'ASSETS',
  'TABLE_SIGN1',
]

const canBeIssued = (bill: WorkBill) =>
  areFilled(bill, ...ISSUED) && Boolean(bill.safetyMeasure?.safetyMeasureItems?.length)

/** Whoever enters when the work may begin says who works there. */
const hasItsCrew = (bill: WorkBill) =>
  crewOf(bill).length > 0 ||
  !(['XK_TIME', 'XK_SIGN1', 'XK_SIGN2'] as const).some(key => isFilled(bill, key))

export type JobAction = {
  readonly label: '保存' | '编辑' | '执行' | '变更工作负责人'
  /** Opens the bill for this; saves it otherwise. */
  readonly opens?: OpenState
  readonly isDisabled?: boolean
}

const saves = (mayBeSaved: boolean): readonly JobAction[] => [
  { label: '保存', isDisabled: !mayBeSaved },
]
const edits = (opens: OpenState): readonly JobAction[] => [{ label: '编辑', opens }]

/** What the bar offers: `bill` is as the user sees it, with what they have changed. */
export function actionsOf(
  state: JobBillState,
  bill: WorkBill,
  { canCreate, canExe }: JobRights,
  hasChanges: boolean,
): readonly JobAction[] {
  if (state === 'EDIT') return canCreate ? saves(canBeIssued(bill)) : []
  if (state === 'READ' && !isReceived(bill)) return canCreate ? edits('EDIT') : []
  if (!canExe) return []

  switch (state) {
    case 'READ': {
      if (!isFilled(bill, 'TABLE_SIGN4')) return []
      const mayChangeDuty = isPermitted(bill) && !isEnded(bill)
      const change = { label: '变更工作负责人', opens: 'DUTY_CHANGING' } as const
      return mayChangeDuty ? [change, ...edits('ORDER_DOING')] : edits('ORDER_DOING')
    }
    case 'AUTH_CHECK':
      return [{ label: '执行', opens: 'SAFE_DOING' }]
    case 'ORDER_DOING':
      return saves(hasChanges && hasItsCrew(bill))
    case 'DUTY_CHANGING':
      return saves(areFilled(bill, 'BD_OLD', 'BD_NOW', 'BD_TIME'))
    case 'DUTY_WAITING_SIGN':
      return edits('DUTY_SIGNING')
    case 'DUTY_SIGNING':
      return saves(isFilled(bill, 'BD_SIGN'))
    case 'FINISHED':
      return edits('WAITING_RECYCLE')
    case 'WAITING_RECYCLE':
      return saves(isFilled(bill, 'HS_SIGN'))
    default:
      return []
  }
}

/** Between its receipt and the permit, the circuits of the bill are switched by operation bills. */
export const needsOperations = (bill: WorkBill): boolean =>
  isReceived(bill) && !isFilled(bill, 'TABLE_SIGN4') && !isFilled(bill, 'JX_RESULT')

export type Deed = 'command' | 'link' | 'switch' | 'operation'

/** The buttons below the bill. Whoever may not read its command gets none. */
export function buttonsOf(
  state: JobBillState,
  bill: WorkBill,
  { command, job, operate }: BillPermissions,
  free?: UnboundCircuits,
) {
  const buttons: { deed: Deed; title: string; isOutlined?: true }[] = []
  if (bill.id !== undefined && state !== 'EDIT') {
    const isLinked = bill.commandTicketId !== undefined
    if (!command.canRead || !(isLinked || job.canExe)) return []
    buttons.push(
      isLinked
        ? { deed: 'command', title: '查看命令票', isOutlined: true }
        : { deed: 'link', title: '关联命令票', isOutlined: true },
    )
    // Half-done switching goes on from here: no other bill leads to it.
    if (operate.canRead && openOperationsOf(bill).some(({ id }) => id !== undefined)) {
      buttons.push({ deed: 'switch', title: '查看操作票', isOutlined: true })
    }
  }
  const isAnyFree = free && free.powerDown.length + free.powerUp.length > 0
  // Nobody else could save it.
  if (operate.canCreate && isAnyFree && needsOperations(bill))
    buttons.push({ deed: 'operation', title: '生成操作票' })
  return buttons
}
