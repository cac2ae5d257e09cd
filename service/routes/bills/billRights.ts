/*
 * Holds the checks the bill routes share: who may do what, and which bill an id stands for.
 * Failures are thrown as a Refusal, which the error handler of the bill family turns into its own
 * envelope. findBill looks at no privilege, so routes that need one call needRight beforehand.
 */
import { customerOfBill, billsOf, type Bills } from '../../estate/bills/bills'
import type { Estate } from '../../estate/estate'
import type { User } from '../../estate/users'
import { ownCustomer, Refusal } from '../../feature'

export const PATH = '/ticketapi/v1'

/**
 * One code of a list is enough. Codes that allow writing also appear in the matching read list, so
 * writers can open what they change.
 */
const RIGHTS = {
  readCommand: ['7101', '7102'],
  writeCommand: ['7102'],
  readOperation: ['7103', '7104', '7106'],
  writeOperation: ['7104', '7106'],
  readWork: ['7107', '7108', '7110'],
  writeWork: ['7108'],
  executeWork: ['7110'],
} as const

/** Refuses with a text for the user. */
export function needThat(holds: unknown, text: string): asserts holds {
  if (!holds) throw new Refusal('050002000001', text)
}

export const needRight = (user: User, right: keyof typeof RIGHTS) =>
  needThat(
    RIGHTS[right].some(code => user.privileges.includes(code)),
    '您没有这一项的操作权限，请联系系统管理员',
  )

/** One bill, and the others of its customer. */
export function findBill<Kind extends keyof Bills>(
  estate: Estate,
  user: User,
  kind: Kind,
  id: number | string,
) {
  const bills = billsOf(estate, ownCustomer(user, customerOfBill(Number(id))))
  const bill = bills[kind].find(held => held.id === Number(id)) as Bills[Kind][number] | undefined
  needThat(bill, '票据不存在')
  return { bill, bills }
}
