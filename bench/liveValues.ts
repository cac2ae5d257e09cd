/*
 * Runs the refresh of live values on the app's page and on a plain one, seven times in turn, and
 * reports a single row.
 */
import type { measures } from './pages/kit'
import { measureOn, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

type Figures = Awaited<ReturnType<typeof measures.measureLiveValues>>

/** 500 live values of a device, against plain texts. */
export async function measureLiveValueRefresh(phone: Phone): Promise<Row[]> {
  const measure = (query: string) => measureOn<Figures>(phone, `/?${query}`, 'measureLiveValues()')
  const of = figuresOf(
    await repeat(7, async () => ({ app: await measure('live'), bare: await measure('live&bare') })),
  )
  // The row holds the longest frame, so one stutter shows that an average would hide.
  return [{ what: 'Refreshing 500 live values: the longest frame', unit: 'ms', ...of('longest') }]
}
