/*
 * Plays touches on the pager by firing responder events whose timestamps come from a clock kept
 * here, which runs on from one call to the next.
 */
import { fireEvent, screen } from '@testing-library/react-native'

type Fingers = readonly (readonly [x: number, y: number])[]

let time = 10_000

function send(name: string, fingers: Fingers, wait: number) {
  time += wait
  const touches = fingers.map(([pageX, pageY], identifier) => ({ identifier, pageX, pageY }))
  const [pageX, pageY] = fingers[0] ?? [0, 0]
  const place = { pageX, pageY, locationX: pageX, locationY: pageY }
  const event = { nativeEvent: { ...place, touches, timestamp: time } }
  fireEvent(screen.getByTestId('gallery.pager'), name, event)
}

/** For tests: fingers on the pager, from one place to the next. */
export function touch(...steps: readonly Fingers[]): void {
  const [first = [], ...others] = steps
  // Release comes at the time of the last step, so 1000 here puts two calls further apart than
  // DOUBLE_TAP.
  send('responderGrant', first, 1000)
  for (const fingers of others) send('responderMove', fingers, 16)
  send('responderRelease', [], 0)
}
