import type { Answer } from '@/app/core/common/useAnswer'

export type LiveValues = Pick<Answer<never>, 'status' | 'reload'>

/** What was read stays while no new values come, and its page says that it is old. */
export function withLiveValues<T>(answer: Answer<T>, live?: LiveValues): Answer<T> {
  if (answer.status !== 'ready' || live?.status !== 'failed') return answer
  const reload = async () => void (await Promise.all([answer.reload(), live.reload()]))
  return { ...answer, status: 'failed', reload }
}
