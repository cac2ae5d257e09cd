import { ValueRow } from '@/app/ui/form/ValueRow'

type Props = {
  readonly label: string
  readonly value: string | null | undefined
  readonly placeholder?: string
  readonly onPress: () => void
}

/** A value that is chosen on a page of its own. */
export const ChoiceRow = ({ value, placeholder = '请选择', ...row }: Props) => (
  <ValueRow {...row} value={value ?? undefined} placeholder={placeholder} />
)
