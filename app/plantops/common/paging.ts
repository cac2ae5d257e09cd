import { payloadOf, type AppAction } from '@/app/core/common/actions'
import { isRecord } from '@/app/core/common/json'
import type { Clause, On } from '@/app/core/common/reducerOf'
import type { Request } from '@/app/core/common/requests'

/** How a service pages a list. */
export type Paging = {
  /** The page that counts: number 1 begins the list anew, anything else is added to it. */
  readonly pageOf: (action: AppAction) => unknown
  /** What the answer calls its rows and its page. */
  readonly rows: 'list' | 'data' | 'rows'
  readonly page: 'pageNum' | 'page'
}

const fieldOf = (record: unknown, name: string) => (isRecord(record) ? record[name] : undefined)

export const BY_PAGE_NUM: Paging = {
  pageOf: ({ body }) => fieldOf(body, 'pageNum'),
  rows: 'list',
  page: 'pageNum',
}
export const BY_PAGE_ITEM: Paging = {
  pageOf: ({ body }) => fieldOf(fieldOf(body, 'pageItem'), 'page'),
  rows: 'data',
  page: 'page',
}

type Rows = readonly unknown[]
type Answer = {
  readonly requestId: unknown
  readonly page: number
  readonly rows: Rows
  /** A remembered page, since the service did not answer. */
  readonly isOld?: boolean
}
type Made = {
  /** The last request for a first page: what was asked before it comes too late. */
  readonly since?: number
  readonly answers: readonly Answer[]
  /** The list that these answers made. The slice may hold another one, which a screen has saved. */
  readonly rows?: Rows
}

/** A state with lists that come page by page; `made` tells how each of them came about. */
export type WithPages = { readonly made?: Readonly<Record<string, Made>> }

type Fields<S> = {
  readonly rows: keyof S & string
  readonly page: keyof S
  readonly loading: keyof S
}

const NOTHING: Made = { answers: [] }

/**
 * The answers of which the list now consists. One request can be answered twice, from memory and then
 * by the service: its second answer takes the place of the first. Null: what a screen has made of
 * these rows meanwhile stays.
 */
function withAnswer(
  made: Made,
  held: Rows,
  answer: Answer,
  isFirst: boolean,
): readonly Answer[] | null {
  const isSame = ({ requestId }: Answer) =>
    requestId !== undefined && requestId === answer.requestId
  const isOurs = made.rows === held
  if (made.answers.some(isSame)) {
    if (isOurs) return made.answers.map(each => (isSame(each) ? answer : each))
    if (held.length > 0) return null
  }
  if (isFirst) return [answer]
  const before = isOurs ? made.answers : [{ requestId: undefined, page: 1, rows: held }]
  return [...before.filter(({ isOld, page }) => !isOld || page !== answer.page), answer]
}

/** The clauses of a list that comes page by page; `fields` says where the slice holds it. */
export function pages<S extends WithPages>(
  on: On<S>,
  request: Pick<Request, 'asked' | 'answered' | 'failed'>,
  fields: Fields<S>,
  paging: Paging = BY_PAGE_NUM,
): readonly Clause<S>[] {
  const madeOf = (state: S) => state.made?.[fields.rows] ?? NOTHING
  const withMade = (state: S, made: Made) => ({ ...state.made, [fields.rows]: made })
  const isTooLate = (state: S, { requestId }: AppAction) =>
    Number(requestId) < (madeOf(state).since ?? 0)

  function take(state: S, action: AppAction): S {
    const payload = payloadOf(action)
    const rows = fieldOf(payload, paging.rows)
    const asked = paging.pageOf(action)
    const answer: Answer = {
      requestId: action.requestId,
      page: Number(fieldOf(payload, paging.page) || asked || 1),
      rows: Array.isArray(rows) ? rows : [],
    }
    const made = madeOf(state)
    const answers = withAnswer(made, state[fields.rows] as Rows, answer, asked === 1)
    if (!answers) return { ...state, [fields.loading]: false }
    const list = answers.flatMap(each => each.rows)
    return {
      ...state,
      [fields.loading]: false,
      [fields.rows]: list,
      [fields.page]: answers.at(-1)!.page,
      made: withMade(state, { ...made, answers, rows: list }),
    }
  }

  return [
    on(request.asked, (state, action) => {
      const isFirst = paging.pageOf(action) === 1 && action.requestId !== undefined
      const made = madeOf(state)
      return {
        ...state,
        [fields.loading]: true,
        made: withMade(state, isFirst ? { ...made, since: Number(action.requestId) } : made),
      }
    }),
    on(request.answered, (state, action) =>
      isTooLate(state, action) ? state : take(state, action),
    ),
    on(request.failed, (state, action) => {
      if (isTooLate(state, action)) return state
      const made = madeOf(state)
      const answers = made.answers.map(answer =>
        answer.requestId === action.requestId ? { ...answer, isOld: true } : answer,
      )
      return { ...state, [fields.loading]: false, made: withMade(state, { ...made, answers }) }
    }),
  ]
}
