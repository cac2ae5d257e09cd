import type { WorkBill } from '@/app/bills/data/workBill'
import type { BillPermissions } from '@/app/core/session/billPermissions'
import {
  areFilled,
  isFilled,
  isSignature,
  isTableSign,
  jobBillKeys,
  sectionOf,
  tableSignKeys,
  type ItemKey,
} from './jobBillKeys'
import { isEnded, isPermitted, type JobBillState } from './jobBillStates'

/** How an item of the paper shows, and with that what a tap on it does. */
export type ItemState =
  | 'ITEM_NONE'
  | 'ITEM_SELECT'
  | 'ITEM_LOCKED'
  | 'ITEM_SIGN'
  | 'ITEM_SIGN_LATER'
  | 'ITEM_TEXT'
  | 'ITEM_INPUT'
  | 'ITEM_LOCKED_INPUT'
  | 'ITEM_CIRCUITS'
  | 'ITEM_SIGNED'
  | 'ITEM_RESULT'
  | 'ITEM_CREW'

type Rule = (key: ItemKey, state: JobBillState, bill: WorkBill) => ItemState

/** As it reads in a bill to which nobody adds it now. */
const shown: Rule = (key, _state, bill) => {
  if (!isFilled(bill, key)) return 'ITEM_NONE'
  if (key === 'JX_RESULT') return 'ITEM_RESULT'
  return isSignature(key) ? 'ITEM_SIGNED' : 'ITEM_TEXT'
}

const toSign = (isSigned: boolean): ItemState => (isSigned ? 'ITEM_SIGNED' : 'ITEM_SIGN')

/** The issuer's part, which comes first. */
const ISSUED: Partial<Record<ItemKey, ItemState>> = {
  GZNR: 'ITEM_INPUT',
  GZDD: 'ITEM_SELECT',
  JH_START: 'ITEM_SELECT',
  JH_END: 'ITEM_SELECT',
  ASSETS: 'ITEM_CIRCUITS',
}

const issued: Rule = (key, _state, bill) => {
  const isSigned = isFilled(bill, 'TABLE_SIGN1')
  // The signature is for work at this substation.
  if (key === 'BDS') return bill.id !== undefined && isSigned ? 'ITEM_TEXT' : 'ITEM_SELECT'
  if (key === 'TABLE_SIGN1') return toSign(isSigned)
  return ISSUED[key] ?? 'ITEM_NONE'
}

/** They are given one after the other. */
const tableSign: Rule = (key, state, bill) => {
  if (isFilled(bill, key)) return 'ITEM_SIGNED'
  const before = tableSignKeys[tableSignKeys.findIndex(sign => sign === key) - 1]
  return state === 'READ' && before && isFilled(bill, before) ? 'ITEM_SIGN' : 'ITEM_NONE'
}

/** What can be entered only after something else. */
function inTurn(key: ItemKey, isItsTurn: boolean, bill: WorkBill): ItemState {
  if (isSignature(key)) return isItsTurn ? toSign(isFilled(bill, key)) : 'ITEM_SIGN_LATER'
  if (key === 'ZJ_JDD' || key === 'ZJ_GROUP') return isItsTurn ? 'ITEM_INPUT' : 'ITEM_LOCKED_INPUT'
  return isItsTurn ? 'ITEM_SELECT' : 'ITEM_LOCKED'
}

const ordered: Rule = (key, state, bill) => {
  switch (sectionOf(jobBillKeys[key])) {
    // Who works, and since when, is fixed once somebody else has taken charge.
    case 1:
      return isFilled(bill, 'BD_SIGN') ? 'ITEM_TEXT' : 'ITEM_SELECT'
    case 2:
      return key === 'GZBYY' && !isFilled(bill, 'BD_SIGN') ? 'ITEM_CREW' : 'ITEM_TEXT'
    case 7:
      if (isFilled(bill, 'BD_SIGN')) return isSignature(key) ? 'ITEM_SIGNED' : 'ITEM_TEXT'
      return inTurn(key, areFilled(bill, 'GZFZR', 'BZ', 'GZBYY'), bill)
    case 9:
    case 10:
      return inTurn(key, isPermitted(bill), bill)
    default:
      if (key !== 'JX_RESULT' || isFilled(bill, key)) return shown(key, state, bill)
      return isEnded(bill) ? 'ITEM_SELECT' : 'ITEM_LOCKED'
  }
}

const dutyChanged: Rule = (key, state, bill) => {
  if (key === 'BD_SIGN') return toSign(isFilled(bill, key))
  if (sectionOf(jobBillKeys[key]) !== 8) return shown(key, state, bill)
  return state === 'DUTY_CHANGING' ? 'ITEM_SELECT' : 'ITEM_TEXT'
}

export const itemStateOf: Rule = (key, state, bill) => {
  const mayRemark = state === 'EDIT' || state === 'ORDER_DOING' || state === 'WAITING_RECYCLE'
  if (key === 'REMARK' && mayRemark) return 'ITEM_INPUT'
  // However few there are, it is their number.
  if (key === 'RS' && state !== 'EDIT' && isFilled(bill, 'GZBYY')) return 'ITEM_TEXT'
  if (state === 'EDIT') return issued(key, state, bill)
  if (isTableSign(key)) return tableSign(key, state, bill)
  if (state === 'ORDER_DOING') return ordered(key, state, bill)
  if (state === 'DUTY_CHANGING' || state === 'DUTY_SIGNING') return dutyChanged(key, state, bill)
  if (key === 'HS_SIGN' && state === 'WAITING_RECYCLE') return toSign(isFilled(bill, key))
  return shown(key, state, bill)
}

/** Whether a tap signs: a signature of others, or of an earlier stage, stays as it is. */
export function isSignedHere(key: ItemKey, state: JobBillState, bill: WorkBill): boolean {
  const look = itemStateOf(key, state, bill)
  if (look === 'ITEM_SIGN') return true
  if (look !== 'ITEM_SIGNED') return false
  switch (sectionOf(jobBillKeys[key])) {
    case 7:
      return state === 'ORDER_DOING' && !isFilled(bill, 'BD_SIGN')
    case 8:
      return state === 'DUTY_CHANGING' || state === 'DUTY_SIGNING'
    case 9:
    case 10:
      return state === 'ORDER_DOING'
    default:
      return key === 'HS_SIGN' ? state === 'WAITING_RECYCLE' : state === 'EDIT'
  }
}

/** The issuer's signature is also for those who may only create bills. */
export const maySign = (key: ItemKey, { canCreate, canExe }: BillPermissions['job']): boolean =>
  Boolean(canExe || (key === 'TABLE_SIGN1' && canCreate))
