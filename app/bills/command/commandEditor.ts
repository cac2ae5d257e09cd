import type { CommandBill } from '@/app/bills/data/billRecords'
import type { Editor } from '@/app/bills/data/billEditor'
import { plainText, type Paper } from '@/app/bills/data/enteredWork'
import { FILL_FIELDS, modeOf, ORDER_FIELDS, type Mode } from './commandRules'

/** An order is one thing: its reason is the reason for this circuit. */
export const ORDER = [
  ...ORDER_FIELDS,
  'circuitHierarchyId',
  'roomHierarchyId',
  'operationType',
  'organization',
] as const

export const commandPaper: Paper<CommandBill, CommandBill> = {
  textAt: (bill, place) => plainText(bill[place]),
  withEdits: (bill, edits) => ({ ...bill, ...edits }),
  together: [ORDER, FILL_FIELDS],
  signed: {},
}

export const commandEditor: Editor<CommandBill, CommandBill, 'edit' | 'fill', Mode> = {
  paper: commandPaper,
  modeOf: (bill, opened) => modeOf(bill, bill.id === undefined ? 'edit' : (opened ?? 'read')),
  takes: mode => mode !== 'read',
}

/** What this phone keeps an unsaved bill under. */
export const draftNameOf = (bill: CommandBill): string =>
  bill.id === undefined
    ? `command at ${bill.organizationHierarchyId} ${bill.commandTicketType} ${bill.operationType}`
    : `command ${bill.id}`
