import type { Show } from '@/app/core/common/useAnswer'
import { heldCustomer } from '@/app/core/session/secureStoreCustomer'
import { answerMemory, guard } from './responseCache'

/**
 * For what a screen only shows, within the `ask` of `useAnswer`: the last answer shows at once, until a
 * newer one comes. Never for what is live, edited or switched by: there, an old answer does harm. `what`
 * tells the question from all others. Answers stay in memory, for this user and customer.
 */
export async function askToShow<T>(what: string, show: Show<T>, ask: () => Promise<T>): Promise<T> {
  const memory = answerMemory({ url: what, verb: 'get' }, heldCustomer(), false)
  memory.recall(last => show(held => held ?? (last as T)))
  const answer = guard(await ask())
  memory.remember(answer)
  return answer
}
