import { watched } from '@/app/core/common/watched'
import { beginInteraction } from '@/platform/afterInteractions'

/** Somewhat more than a transition takes. */
const LONGEST = 600

/** Whether a screen is coming in or going out. */
export const isInTransition = watched(false)

let finish = () => {}

function begin() {
  finish()
  const endInteraction = beginInteraction()
  isInTransition.set(true)
  finish = () => {
    clearTimeout(timer)
    endInteraction()
    isInTransition.set(false)
  }
  // A screen that is closed while it still comes in never reports its end.
  const timer = setTimeout(finish, LONGEST)
}

/** For the stack: what waits for transitions runs when they have ended. */
export const transitionListeners = {
  // The transition itself starts once the screen below is drawn, which a second tap can come before.
  beforeRemove: begin,
  transitionStart: begin,
  transitionEnd: () => finish(),
}
