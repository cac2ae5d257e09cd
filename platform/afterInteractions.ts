let running = 0
let waiting: (() => void)[] = []

function runWaiting() {
  if (running > 0) return
  const actions = waiting
  waiting = []
  actions.forEach(action => action())
}

/** Announces a transition or an animation that others should not disturb; call the answer at its end. */
export function beginInteraction(): () => void {
  let ended = false
  running += 1
  return () => {
    if (ended) return
    ended = true
    running -= 1
    setTimeout(runWaiting, 0)
  }
}

/** Runs the action once running transitions and animations have ended, at the earliest in the next turn. */
export function afterInteractions(action: () => void): void {
  waiting.push(action)
  setTimeout(runWaiting, 0)
}
