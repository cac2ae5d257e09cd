import type { measures } from './pages/kit'
import { measureOn, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

type Figures = Awaited<ReturnType<typeof measures.measureTicketDay>>

/** A day of 1,000 tickets, against a list of the same texts. */
export async function measureTicketDays(phone: Phone): Promise<Row[]> {
  const measure = (query: string) => measureOn<Figures>(phone, `/?${query}`, 'measureTicketDay()')
  const of = figuresOf(
    await repeat(7, async () => ({
      app: await measure('tickets'),
      bare: await measure('tickets&bare'),
    })),
  )
  return [
    { what: 'Going to another day of 1,000 tickets', unit: 'ms', ...of('change') },
    { what: 'Scrolling through it: the longest frame', unit: 'ms', ...of('longestFrame') },
    { what: 'Opening a ticket', unit: 'ms', ...of('open') },
  ]
}
