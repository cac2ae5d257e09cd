/*
 * Measures the same list actions on two pages, seven rounds each, and gives one table row per
 * figure.
 */
import type { measures } from './pages/kit'
import { measureOn, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

/**
 * Taken from the page's function through a type-only import, so none of the page's code is loaded
 * here.
 */
type Figures = Awaited<ReturnType<typeof measures.measureList>>

/** The app's list with 10,000 rows, against the platform's own with the same rows. */
export async function measureLists(phone: Phone): Promise<Row[]> {
  const measure = (address: string) => measureOn<Figures>(phone, address, 'measureList()')
  const of = figuresOf(
    await repeat(7, async () => ({ app: await measure('/'), bare: await measure('/?bare') })),
  )
  // The last row is a count of rows and not a time, hence its empty unit.
  return [
    { what: 'Folding a section of 10,000 rows', unit: 'ms', ...of('fold') },
    { what: 'Unfolding it', unit: 'ms', ...of('unfold') },
    { what: 'Scrolling through it: the longest frame', unit: 'ms', ...of('longestFrame') },
    { what: '  unchanged rows drawn again', unit: '', ...of('drawnAgain') },
  ]
}
