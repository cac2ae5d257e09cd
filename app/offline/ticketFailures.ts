import { errorCode, type AppAction } from '@/app/core/common/actions'
import { failureTable, type FailureMeaning } from '@/app/core/common/failureTable'
import { NO_RIGHT } from '@/app/core/common/reasonOf'

/** The app reloads the user when it sees this one. */
const NO_LONGER_ALLOWED = '403'

export { NO_RIGHT }

const TICKET_FAILURES = {
  [NO_RIGHT.code]: { screen: NO_RIGHT.text },
  '050001251500': { screen: '抱歉，您查看的工单已被删除' },
  '050001251009': { screen: '抱歉，您没有查看该工单权限' },
  '050001251402': { alert: '抱歉，不能删除有关联维护任务的工单' },
  '050001251415': { alert: '工单已关闭无法接单' },
  '050001251413': { alert: '用户已接单，无法重复接单' },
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
