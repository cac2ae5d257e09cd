/*
 * Times a chart page and its bare counterpart in seven rounds, one page after the other, and turns
 * the figures into two table rows.
 */
import type { measures } from './pages/kit'
import { measureOn, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

type Figures = Awaited<ReturnType<typeof measures.measureChart>>

/** A chart of 10,000 points, against a path through the same points. */
export async function measureCharts(phone: Phone): Promise<Row[]> {
  const measure = (query: string) => measureOn<Figures>(phone, `/?${query}`, 'measureChart()')
  // The call is a string, so the compiler won't notice when the page's function gets another name.
  const of = figuresOf(
    await repeat(7, async () => ({
      app: await measure('chart'),
      bare: await measure('chart&bare'),
    })),
  )
  return [
    { what: 'Drawing a chart of 10,000 points', unit: 'ms', ...of('draw') },
    { what: '  a frame while it follows a finger', unit: 'ms', ...of('frame') },
  ]
}
