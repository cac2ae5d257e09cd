import type { Operation } from '@/app/assets/data/slices/deviceBreakerHealth'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { StatusMark } from './StatusMark'

/** The last operations of a breaker or a part of it, and how they went. */
export const Operations = ({ operations }: { readonly operations: readonly Operation[] }) =>
  operations.map(({ index, value }, place) => (
    <LabelledRow key={place} hasLine label={`第${index ?? '--'}次操作`}>
      <StatusMark code={value} />
    </LabelledRow>
  ))
