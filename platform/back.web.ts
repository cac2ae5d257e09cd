export type BackListener = () => boolean

const listeners: BackListener[] = []
const GUARD = 'back-guard'

// One history entry lies above the page while somebody listens; going back lands on the page
// below it, asks the listeners, and puts the entry there again.
function holdGuard() {
  if (history.state !== GUARD) history.pushState(GUARD, '')
}

function onBack() {
  if (listeners.length === 0) return
  const taken = [...listeners].reverse().some(listener => listener())
  if (taken) holdGuard()
}

export function addBackListener(listener: BackListener): () => void {
  if (listeners.length === 0) addEventListener('popstate', onBack)
  listeners.push(listener)
  holdGuard()
  return () => {
    const index = listeners.indexOf(listener)
    if (index >= 0) listeners.splice(index, 1)
    if (listeners.length === 0) removeEventListener('popstate', onBack)
  }
}

export function exitApp(): void {
  window.close()
}
