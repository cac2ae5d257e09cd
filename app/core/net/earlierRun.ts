/** How long a request of an earlier run can still be on its way to the service (ms). */
export const LONGEST = 60_000

const started = performance.now()
const left = () => LONGEST - (performance.now() - started)

/** Whether something that an earlier run of the app has sent can still reach the service. */
export const mayStillArrive = (): boolean => left() > 0

/** For work that nobody waits for: settles when nothing can arrive any more. */
export const untilAllArrived = (): Promise<void> =>
  new Promise(resolve => setTimeout(resolve, Math.max(0, left())))
