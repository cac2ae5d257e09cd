import { privilege } from './privilege'

/** An absent flag is not granted. */
export type BillPermission = {
  readonly canCreate?: true
  readonly canRead?: true
  readonly canExe?: true
}

const { CodeMap } = privilege

const COMMAND_BILL: Readonly<Record<string, BillPermission>> = {
  [CodeMap.CreateCommTicketFull]: { canCreate: true, canRead: true },
  [CodeMap.CommTicketRead]: { canRead: true },
}
const JOB_BILL: Readonly<Record<string, BillPermission>> = {
  [CodeMap.ExecuteWorkTicketFull]: { canExe: true, canRead: true },
  [CodeMap.CreateWorkTicketFull]: { canCreate: true, canRead: true },
  [CodeMap.WorkTicketRead]: { canRead: true },
}
const OPERATE_BILL: Readonly<Record<string, BillPermission>> = {
  [CodeMap.ExecuteOpeTicketFull]: { canExe: true, canRead: true },
  [CodeMap.OperationTicketFull]: { canCreate: true, canRead: true },
  [CodeMap.OperationTicketRead]: { canRead: true },
}

const permissionFrom =
  (grants: Readonly<Record<string, BillPermission>>) =>
  (codes?: readonly string[] | null): BillPermission =>
    Object.assign({}, ...(codes ?? []).map(code => grants[code]))

export const getCommandBillPermission = permissionFrom(COMMAND_BILL)
export const getJobBillPermission = permissionFrom(JOB_BILL)
export const getOperateBillPermission = permissionFrom(OPERATE_BILL)

/** What a user may do with the bills of a switching job, by the codes of their record. */
export const getBillPermissions = (codes?: readonly string[] | null) => ({
  command: getCommandBillPermission(codes),
  job: getJobBillPermission(codes),
  operate: getOperateBillPermission(codes),
})
export type BillPermissions = ReturnType<typeof getBillPermissions>

/** For what opens a bill without a screen around it: every right to a bill is one to read it. */
const mayRead = (grants: Readonly<Record<string, BillPermission>>) => (): boolean =>
  Object.keys(grants).some(code => privilege.hasAuth(Number(code)))

export const mayReadCommandBill = mayRead(COMMAND_BILL)
export const mayReadJobBill = mayRead(JOB_BILL)
