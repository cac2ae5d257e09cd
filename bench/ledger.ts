import type { measures } from './pages/kit'
import { measureOn, type Phone } from './support/phone'
import { figuresOf, repeat } from './support/runs'
import type { Row } from './support/table'

type Figures = Awaited<ReturnType<typeof measures.measureTree>>

/** The ledger of 10,000 nodes, against a plain list of their names. */
export async function measureLedger(phone: Phone): Promise<Row[]> {
  const measure = (query: string) => measureOn<Figures>(phone, `/?${query}`, 'measureTree()')
  const of = figuresOf(
    await repeat(7, async () => ({
      app: await measure('tree'),
      bare: await measure('tree&bare'),
    })),
  )
  return [
    { what: 'Opening a ledger of 10,000 nodes', unit: 'ms', ...of('open') },
    { what: '  folding all of it', unit: 'ms', ...of('fold') },
    { what: '  unfolding it', unit: 'ms', ...of('unfold') },
    { what: '  searching it', unit: 'ms', ...of('search') },
  ]
}
