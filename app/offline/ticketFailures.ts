import { errorCode, type AppAction } from '@/app/core/common/actions'
import { failureTable, type FailureMeaning } from '@/app/core/common/failureTable'
import { NO_RIGHT } from '@/app/core/common/reasonOf'

/** The app reloads the user when it sees this one. */
export const NO_LONGER_ALLOWED = '403'

export { NO_RIGHT }

export const NO_EXECUTOR = {
  code: '050001251409',
  text: '您不是该工单的执行人，请联系系统管理员',
}

/** What the service says of logbook tickets alone. */
export const LOGBOOK_FAILURES = {
  '050001256003': { screen: '抱歉，您查看的工单已被删除' },
  '050001256011': { screen: '抱歉，当前状态不支持此操作' },
  '050001256022': { screen: '抱歉，您没有功能权限' },
}

const TICKET_FAILURES = {
  [NO_RIGHT.code]: { screen: NO_RIGHT.text },
  '050001251500': { screen: '抱歉，您查看的工单已被删除' },
  '050001251009': { screen: '抱歉，您没有查看该工单权限' },
  '050001251402': { alert: '抱歉，不能删除有关联维护任务的工单' },
  '050001251415': { alert: '工单已关闭无法接单' },
  '050001251413': { alert: '用户已接单，无法重复接单' },
  [NO_EXECUTOR.code]: { alert: NO_EXECUTOR.text },
}

/**
 * The failures of a screen that shows one ticket. It shows a failure in the ticket's place, with
 * the bare code where there is no text for it.
 */
export function ticketFailures(ownRows: Readonly<Record<string, FailureMeaning>> = {}) {
  const table = failureTable({ ...TICKET_FAILURES, ...ownRows })

  function errorMessageOf(action: AppAction): string {
    const code = errorCode(action)
    if (code === NO_LONGER_ALLOWED) return ''
    const meaning = table.meaningOf(action)
    return meaning ? (meaning.screen ?? '') : code
  }

  return {
    errorMessageOf,
    /** The error that the alert gets: none when the screen says it, as it does where no answer came. */
    restate: (action: AppAction): unknown =>
      errorMessageOf(action) || !errorCode(action) ? null : table.restate(action),
    /** The same where the ticket stays on the screen. */
    alertOf(action: AppAction): unknown {
      const meaning = table.meaningOf(action)
      return meaning ? (meaning.alert ?? meaning.screen) : action.error
    },
  }
}
