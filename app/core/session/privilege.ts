import type { ModulePrivilege } from './modulePrivileges'

type Code = `${number}`

/** The privilege codes of a user for a customer; `codeMap` names those that the screens ask for. */
export function createPrivileges<Name extends string>(codeMap: Readonly<Record<Name, Code>>) {
  const codeOfName = new Map<string, string>(Object.entries(codeMap))
  let held: readonly string[] | undefined

  return {
    CodeMap: codeMap,
    setPrivilegeCodes(codes?: readonly string[]): void {
      held = codes
    },
    /** Whether a list has arrived; it may be empty. */
    hasCodes: (): boolean => held !== undefined,
    /** Takes a name of the code map or a code. Everybody with a list may give feedback. */
    hasAuth(nameOrCode: Name | number | Code): boolean {
      const text = String(nameOrCode)
      if (!held) return false
      return text === 'FeedbackPrivilegeCode' || held.includes(codeOfName.get(text) ?? text)
    },
  }
}

const { setPrivilegeCodes, ...app } = createPrivileges({
  homeOverview: '10070',
  dashboardPreview: '10012',
  TicketEditPrivilegeCode: '2135',
  TicketExecutePrivilegeCode: '2133',
  AssetEditPrivilegeCode: '2105',
  FeedbackPrivilegeCode: '0',
  RegDeviceFullPrivilegeCode: '2176',
  LogLookPrivilegeCode: '2177',
  LogFullPrivilegeCode: '2178',
  ViewRiskFactor: '2168',
  FullRiskFactor: '2169',
  CommTicketRead: '7101',
  CreateCommTicketFull: '7102',
  OperationTicketRead: '7103',
  OperationTicketFull: '7104',
  ExecuteOpeTicketFull: '7106',
  WorkTicketRead: '7107',
  CreateWorkTicketFull: '7108',
  ExecuteWorkTicketFull: '7110',
  OMTicketRead: '10050',
  OMTicketFull: '10049',
  OMTicketExecute: '10052',
  AlarmRead: '3135',
  AlarmFull: '3133',
  AssetTicketRead: '10054',
  AssetTicketFull: '10053',
  AssetTicketExecute: '10056',
  LedgerRead: '10008',
  LedgerFull: '10007',
})

const SERVICE_CODES = [6101, 6102, 6103, 6104, 6105, 6106, 6108]

/** What the logged-in user may do for the current customer. */
export const privilege = {
  ...app,

  /** Takes the `PrivilegeCodes` of the user record. */
  setPrivilegeCodes: (codes?: { readonly customer_display?: readonly string[] } | null): void =>
    setPrivilegeCodes(codes?.customer_display),

  checkModulePermission: ({ FULL, READONLY }: ModulePrivilege): boolean =>
    [FULL, READONLY].some(code => code !== undefined && app.hasAuth(code)),

  showService: (): boolean => SERVICE_CODES.some(app.hasAuth),
}

/** A right by its name or its code: a mistyped one does not compile. */
export type Right = Parameters<typeof app.hasAuth>[0]
