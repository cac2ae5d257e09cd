import type { InfoRow } from '@/app/ledger/InfoCard'

export type LedgerParameter = {
  readonly valueName?: string | null
  readonly valueText?: readonly string[] | null
}

/** The service knows the parameters by their Chinese names. */
const BASIC_NAMES = [
  { zh: '设备型号', en: 'Device Model' },
  { zh: '生产厂商', en: 'Manufacturer' },
  { zh: '采购日期', en: 'Purchase Date' },
  { zh: '安装日期', en: 'Installation Date' },
  { zh: '采购金额', en: 'Purchase Price' },
  { zh: '产品描述', en: 'Description' },
] as const

const valueOf = ({ valueText }: LedgerParameter) => valueText?.[0]

/** What every device has comes first, in a fixed order; the rest stays as it comes. */
export function splitParameters(parameters: readonly LedgerParameter[], language: 'zh' | 'en') {
  const taken = new Set<LedgerParameter>()
  const basics = BASIC_NAMES.map((names): InfoRow => {
    const found = parameters.find(({ valueName }) => valueName === names.zh)
    if (found) taken.add(found)
    return { name: names[language], value: found && valueOf(found) }
  })
  const others = parameters
    .filter(parameter => !taken.has(parameter))
    .flatMap((parameter): readonly InfoRow[] =>
      // Nobody can tell what a nameless parameter is.
      parameter.valueName ? [{ name: parameter.valueName, value: valueOf(parameter) }] : [],
    )
  return { basics, others }
}
