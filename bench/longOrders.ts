/*
 * Measures an inspection and an order on one page and compares them with plain lists over seven
 * rounds. The indented rows belong to the opening above them.
 */
import type { measures } from './pages/kit'
import { measureOn, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

type Figures = Awaited<ReturnType<typeof measures.measureOrder>>

/** An inspection with 300 checks and an order with 200 logs, against lists of the same texts. */
export async function measureLongOrders(phone: Phone): Promise<Row[]> {
  const measure = (query: string) => measureOn<Figures>(phone, `/?${query}`, 'measureOrder()')
  // The two measurements of a round are awaited one after the other, so they don't compete for the
  // processor. One call returns the figures of both the inspection and the order.
  const of = figuresOf(
    await repeat(7, async () => ({
      app: await measure('orders'),
      bare: await measure('orders&bare'),
    })),
  )
  return [
    { what: 'Opening an inspection with 300 checks', unit: 'ms', ...of('openChecks') },
    { what: '  typing a reading: the slowest key', unit: 'ms', ...of('type') },
    { what: '  scrolling: the longest frame', unit: 'ms', ...of('scrollChecks') },
    { what: 'Opening an order with 200 logs', unit: 'ms', ...of('openLogs') },
    { what: '  scrolling: the longest frame', unit: 'ms', ...of('scrollLogs') },
  ]
}
