/*
 * Checks two tables of cases against the rules for the items of the paper: how an item looks in a
 * given state, and whether a tap on a signature signs. Each case names the items that are filled,
 * and a small bill is built from them, so a row holds all that its result depends on.
 */
import type { WorkBill } from '@/app/bills/data/workBill'
import { isSignedHere, itemStateOf } from './itemStates'
import { jobBillKeys, type ItemKey } from './jobBillKeys'
import type { JobBillState } from './jobBillStates'
import { withEdits, type Edits } from './workEdits'

/**
 * An 'x' is enough, even for the crew, because the rules ask only whether a value is filled. The
 * id matters: without one, BDS would stay selectable after TABLE_SIGN1.
 */
const bill = (...filled: ItemKey[]): WorkBill =>
  withEdits({ id: 7 }, Object.fromEntries(filled.map(key => [jobBillKeys[key], 'x'])) as Edits)

/**
 * These three lists are the keys to the next stage: CREW opens the permit, PERMIT the sections 9
 * and 10, and END the result.
 */
const CREW: ItemKey[] = ['GZFZR', 'BZ', 'GZBYY']
const PERMIT: ItemKey[] = ['XK_TIME', 'XK_SIGN1', 'XK_SIGN2']
const END: ItemKey[] = ['ZJ_TIME', 'ZJ_SIGN1', 'ZJ_SIGN2', 'ZJ_JDD', 'ZJ_GROUP', 'ZJ_SIGN3']

// Take XK_TIME with GZFZR and BZ filled: it lies in section 7, GZBYY is still missing, so it is
// not its turn, and as it is no signature it shows as ITEM_LOCKED.
test.each<[JobBillState, ItemKey[], ItemKey, string]>([
  ['EDIT', [], 'BDS', 'ITEM_SELECT'],
  ['EDIT', ['TABLE_SIGN1'], 'BDS', 'ITEM_TEXT'],
  ['EDIT', [], 'ASSETS', 'ITEM_CIRCUITS'],
  ['EDIT', [], 'TABLE_SIGN1', 'ITEM_SIGN'],
  ['EDIT', ['TABLE_SIGN1'], 'TABLE_SIGN2', 'ITEM_NONE'],
  ['EDIT', [], 'GZFZR', 'ITEM_NONE'],

  ['READ', ['TABLE_SIGN1'], 'TABLE_SIGN2', 'ITEM_SIGN'],
  ['READ', ['TABLE_SIGN1'], 'TABLE_SIGN3', 'ITEM_NONE'],
  ['AUTH_CHECK', ['TABLE_SIGN2'], 'TABLE_SIGN3', 'ITEM_NONE'],
  ['READ', ['REMARK'], 'REMARK', 'ITEM_TEXT'],

  ['ORDER_DOING', [], 'GZBYY', 'ITEM_CREW'],
  ['ORDER_DOING', ['GZFZR', 'BZ'], 'XK_TIME', 'ITEM_LOCKED'],
  ['ORDER_DOING', CREW, 'XK_TIME', 'ITEM_SELECT'],
  ['ORDER_DOING', CREW, 'XK_SIGN1', 'ITEM_SIGN'],
  ['ORDER_DOING', CREW, 'YQ_SIGN1', 'ITEM_SIGN_LATER'],
  ['ORDER_DOING', CREW, 'ZJ_JDD', 'ITEM_LOCKED_INPUT'],
  ['ORDER_DOING', PERMIT, 'ZJ_JDD', 'ITEM_INPUT'],
  ['ORDER_DOING', PERMIT, 'BD_OLD', 'ITEM_NONE'],
  ['ORDER_DOING', PERMIT, 'JX_RESULT', 'ITEM_LOCKED'],
  ['ORDER_DOING', END, 'JX_RESULT', 'ITEM_SELECT'],
  ['ORDER_DOING', [...CREW, 'BD_SIGN'], 'GZBYY', 'ITEM_TEXT'],

  ['DUTY_CHANGING', [], 'BD_OLD', 'ITEM_SELECT'],
  ['DUTY_SIGNING', ['BD_OLD'], 'BD_OLD', 'ITEM_TEXT'],
  ['DUTY_SIGNING', [], 'BD_SIGN', 'ITEM_SIGN'],
  ['WAITING_RECYCLE', [], 'HS_SIGN', 'ITEM_SIGN'],
  ['FINISHED', [], 'HS_SIGN', 'ITEM_NONE'],
  ['RECYCLED', ['JX_RESULT'], 'JX_RESULT', 'ITEM_RESULT'],
])('%s with %j shows %s as %s', (state, filled, key, look) => {
  expect(itemStateOf(key, state, bill(...filled))).toBe(look)
})

// Here the signatures are already given, and the question is whether they may be replaced.
// ZJ_SIGN1 in FINISHED shows as ITEM_SIGNED, but section 10 is signed in ORDER_DOING alone, hence
// false.
test.each<[string, JobBillState, ItemKey[], ItemKey, boolean]>([
  ['the issuer signs again while editing', 'EDIT', ['TABLE_SIGN1'], 'TABLE_SIGN1', true],
  ['a received bill stays received', 'READ', ['TABLE_SIGN2'], 'TABLE_SIGN2', false],
  ['the permit is signed again', 'ORDER_DOING', [...CREW, 'XK_SIGN1'], 'XK_SIGN1', true],
  ['under somebody else it is not', 'ORDER_DOING', ['XK_SIGN1', 'BD_SIGN'], 'XK_SIGN1', false],
  ['what is read is not signed', 'FINISHED', ['ZJ_SIGN1'], 'ZJ_SIGN1', false],
])('%s', (_, state, filled, key, isSigned) => {
  expect(isSignedHere(key, state, bill(...filled))).toBe(isSigned)
})
