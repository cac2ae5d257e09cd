import type { Middleware } from 'redux'
import type { ApiCallAction, AppAction } from '@/app/core/common/actions'
import { secureStore } from '@/app/core/session/secureStore'
import { heldCustomer } from '@/app/core/session/secureStoreCustomer'
import { beginSession, sessionEpoch } from '@/app/core/session/sessionEpoch'
import { isUnreached } from '@/app/core/session/userFailures'
import { defaultFetch, type ApiRequest } from './networkClient'
import { answerMemory, guard } from './responseCache'
import { sureWrite, type Traces } from './sureWrite'

/** What of a call concerns the request alone. */
type OwnFields = Pick<ApiRequest, 'session'> &
  // For a write without an answer: how to find at the service whether it was done.
  Partial<Traces> & {
    /** Names the piece of work, where the body differs between two tries of it. */
    readonly work?: string
  }

type Next = (action: unknown) => unknown
type Outcome = { readonly response: unknown } | { readonly error: unknown }

const LOGOUT = 'LOGOUT_SUCCESS'
const SESSION_CHANGES = [
  LOGOUT,
  'NO_TOKEN',
  'USER_FAILURE',
  'LOGIN_SUCCESS',
  'LOGIN_BY_PASSWORD_SUCCESS',
]

function noteSession(action: AppAction): void {
  // A failure without a connection says nothing about the session: it goes on.
  if (SESSION_CHANGES.includes(action.type) && !isUnreached(action)) beginSession()
}

/** What the user reads is that the service is out of order. */
const UNREADABLE = { Error: '503' }

let lastRequestId = 0

async function perform(call: ApiCallAction, next: Next): Promise<boolean> {
  const [asked, succeeded, failed] = call.types
  // Whose request it is concerns the network client alone.
  const {
    session: caller,
    find,
    amend,
    isResumed,
    sentThen,
    work,
    ...shown
  } = call as ApiCallAction & OwnFields
  const stamped = { ...shown, requestId: (lastRequestId += 1) }
  const asking = { ...stamped, type: asked }
  noteSession(asking)
  const session = sessionEpoch()
  // An answer to the last user must not show to the next one, nor let anybody in or out.
  const isOver = () => session !== sessionEpoch()

  function pass(type: string, outcome: Outcome): void {
    const answer = { ...stamped, ...outcome, type }
    noteSession(answer)
    next(answer)
  }

  /** Answers whether the slices could read the response; on an unknown form they throw. */
  function show(response: unknown): boolean {
    // A logout has ended its session already, and its answer may come while someone logs in.
    if (succeeded === LOGOUT) return true
    try {
      pass(succeeded, { response })
      return true
    } catch (error) {
      console.warn(`The answer to ${asked} could not be read.`, error)
      return false
    }
  }

  next(asking)
  const body = call.body ?? undefined
  const verb = body === undefined ? 'get' : 'post'
  const request: ApiRequest = { url: call.url, verb, body, session: caller }
  const memory =
    call.road === 'load'
      ? answerMemory(request, heldCustomer() ?? (await secureStore.getCustomer()))
      : undefined
  let isAnswered = false
  memory?.recall(response => {
    if (!isAnswered && !isOver()) show(response)
  })

  const send = () => defaultFetch(request)
  const key = JSON.stringify([call.url, work ?? body])
  const sent = find ? sureWrite({ key, send, find, amend, isResumed, sentThen }) : send()
  const outcome: Outcome = await sent.then(
    response => ({ response: guard(response) }),
    error => ({ error }),
  )
  isAnswered = true
  if (isOver()) return false
  if ('error' in outcome || !show(outcome.response)) {
    pass(failed, { error: 'error' in outcome ? outcome.error : UNREADABLE })
    return false
  }
  // The answer itself may have ended the session.
  if (!isOver()) memory?.remember(outcome.response)
  return true
}

/** Performs the requests that features ask for; every other action passes as it is. */
export const requestMiddleware: Middleware = () => next => action => {
  const given = action as AppAction | ApiCallAction
  if (given.type === undefined && given.url !== undefined) {
    return perform(given as ApiCallAction, next)
  }
  noteSession(given as AppAction)
  return next(given)
}
