/*
 * Checks the scanner's rules on codes, torch and zoom without any page. The time of a report is an
 * argument of takes, so some tests pass small made-up numbers, while those that involve waiting
 * after start use the faked clock, which start reads itself.
 */
import { createScanner } from './scanner'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

type Report = readonly [code: string, at: number]

// The last column holds the times of the reports that count. In the first case 1999 is dropped
// because the repeat at 1000 began a new second; in the second, A counts at 2 because B came in
// between.
test.each<[string, readonly Report[], readonly number[]]>([
  [
    'a code held still',
    [
      ['A', 0],
      ['A', 999],
      ['A', 1000],
      ['A', 1999],
    ],
    [0, 1000],
  ],
  [
    'two codes in turn',
    [
      ['A', 0],
      ['B', 1],
      ['A', 2],
      ['A', 3],
    ],
    [0, 1, 2],
  ],
])('%s counts again after a second, or after another code', (_, reports, expected) => {
  const scanner = createScanner()
  scanner.start()
  const taken = reports.filter(([code, at]) => scanner.takes(code, at))
  expect(taken.map(([, at]) => at)).toEqual(expected)
})

test('a code that opened a page, or was refused, counts again once the camera has looked away', () => {
  const scanner = createScanner()
  const takesAfter = (wait: number, code = 'A') => {
    jest.advanceTimersByTime(wait)
    return scanner.takes(code, Date.now())
  }
  scanner.start()
  expect(takesAfter(0)).toBe(true)
  scanner.cover()
  scanner.start()
  // Counted from start, these reports come at 1400, 2300 and 3200. The code is taken as seen until
  // 1500, and each refused report moves that on, so no gap reaches a second until the next one, at
  // 4300.
  expect([takesAfter(1400), takesAfter(900), takesAfter(900)]).toEqual([false, false, false])
  expect(takesAfter(1100)).toBe(true)

  scanner.refuse()
  // B counts at once and does not prolong the wait for A, which was last seen at the second
  // report.
  expect([takesAfter(900), takesAfter(900), takesAfter(0, 'B')]).toEqual([false, false, true])
  expect(takesAfter(1100)).toBe(true)
})

test('while paused or covered, no code is taken or remembered', () => {
  const scanner = createScanner()
  expect(scanner.takes('A', 0)).toBe(false)
  scanner.start()
  scanner.switchTorch()
  scanner.pause()
  expect(scanner.takes('A', 0)).toBe(false)
  expect(scanner.state.get().isTorchOn).toBe(true)
  scanner.resume()
  // The same code at the same time counts now, so the report during the pause left no trace.
  expect(scanner.takes('A', 0)).toBe(true)
  scanner.cover()
  expect(scanner.takes('B', 0)).toBe(false)
  expect(scanner.state.get().isTorchOn).toBe(false)
})

test('the camera comes nearer when it has seen no code for five seconds, and stays there', () => {
  const scanner = createScanner()
  const zoomAfter = (milliseconds: number) => {
    jest.advanceTimersByTime(milliseconds)
    return scanner.state.get().zoom
  }
  scanner.start()
  // Any report stops the countdown to the zoom, so even ten seconds later nothing has changed.
  scanner.takes('A', 0)
  expect(zoomAfter(10_000)).toBe(0)

  scanner.start()
  expect(zoomAfter(4999)).toBe(0)
  // Starting again begins a new five seconds; the 4999 milliseconds already waited are lost.
  scanner.start()
  expect(zoomAfter(4999)).toBe(0)
  expect(zoomAfter(1)).toBe(0.07)
  scanner.start()
  expect(zoomAfter(0)).toBe(0.07)
})
