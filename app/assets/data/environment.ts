import { formatNumber } from '@/app/ui/format/formatNumber'
import { combineUnit, get } from '@/app/ui/format/unitFormatter'
import type { InfoRow, RowType } from './infoRows'
import type { Entered } from './nodeRecords'

/** Something that people measure at a node and enter by hand. */
export type EnvironmentField<Field extends string> = {
  readonly type: RowType
  readonly title: string
  /** Where the environment record of the node holds it. */
  readonly field: Field
  readonly kind: 'temperature' | 'humidity' | 'dust'
}

const roundedText = (value: Entered | undefined, kind: EnvironmentField<string>['kind']) =>
  kind === 'dust' ? formatNumber(value, 1, true) : formatNumber(value, 0)

/** The rows show rounded values; the record keeps what was entered. */
export const environmentRows = <Field extends string>(
  fields: readonly EnvironmentField<Field>[],
  environment: Readonly<Partial<Record<Field, Entered>>>,
  mayEdit: boolean,
): readonly InfoRow[] =>
  fields.map(({ type, title, field, kind }) => {
    const text = roundedText(environment[field], kind)
    const value = combineUnit(text, kind)
    return { type, title, value, rvalue: [text, get(kind)], isNav: mayEdit }
  })
