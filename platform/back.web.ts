export type BackListener = () => boolean

/** For presses that a screen takes while it stays open, to ask something first. */
const SPARE = 3
/** A screen that has taken the press is gone by then. */
const LEAVING = 1000

const listeners: BackListener[] = []

/** How many entries of the browser's history are ours, up to the current one. */
const depth = (): number => history.state?.depth ?? 0
let lastDepth = depth()

/**
 * Gives each listener an entry when it comes, since a touch has just opened its screen. Browsers
 * pass over entries that a page adds untouched, for instance after a press, and leave the app.
 */
function addEntries(): void {
  const needed = listeners.length && listeners.length + SPARE
  while (depth() < needed) history.pushState({ depth: depth() + 1 }, '')
  lastDepth = depth()
}

function onTravel(): void {
  const isBack = depth() < lastDepth
  lastDepth = depth()
  if (!isBack) return
  ;[...listeners].reverse().some(listener => listener())
  setTimeout(addEntries, LEAVING)
}
addEventListener('popstate', onTravel)

export function addBackListener(listener: BackListener): () => void {
  listeners.push(listener)
  addEntries()
  return () => {
    const index = listeners.indexOf(listener)
    if (index >= 0) listeners.splice(index, 1)
  }
}

export function exitApp(): void {
  window.close()
}
