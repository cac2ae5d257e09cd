import { NETWORK_FAILURE } from '@/platform/networkFailure'

/** How long a save waits for an answer (ms). A line can look alive and carry nothing. */
export const SAVE_PATIENCE = 20_000

/** Fails as a lost connection does where no answer comes in time. The request itself goes on. */
export const inTime = <T>(answer: Promise<T>, longest = SAVE_PATIENCE): Promise<T> =>
  new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(NETWORK_FAILURE)), longest)
    void answer.then(resolve, reject).finally(() => clearTimeout(timer))
  })
