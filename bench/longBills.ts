/*
 * Opens the bill page in both its forms, seven rounds each, and reports three times from every
 * visit.
 */
import type { measures } from './pages/kit'
import { measureOn, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

type Figures = Awaited<ReturnType<typeof measures.measureBill>>

/** A work bill with 100 steps, against the same texts on a plain page. */
export async function measureLongBills(phone: Phone): Promise<Row[]> {
  // The query picks the page: 'bills' gives /?bills, and 'bills&bare' adds a second parameter for
  // the plain form.
  const measure = (query: string) => measureOn<Figures>(phone, `/?${query}`, 'measureBill()')
  const of = figuresOf(
    await repeat(7, async () => ({
      app: await measure('bills'),
      bare: await measure('bills&bare'),
    })),
  )
  return [
    { what: 'Opening a work bill with 100 steps', unit: 'ms', ...of('open') },
    { what: '  until its last step is there', unit: 'ms', ...of('whole') },
    { what: '  writing in it: the slowest key', unit: 'ms', ...of('type') },
  ]
}
