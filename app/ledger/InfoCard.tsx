import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { Card } from '@/app/ui/widgets/Card'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'

export type InfoRow = {
  readonly name: string
  readonly value?: string | null
  /** The storage key of a picture, which stands in place of the value. */
  readonly picture?: string
}

type Props = { readonly title?: string; readonly rows: readonly InfoRow[] }

const PICTURE = 200

/** What is known of something, a line each. Without any there is no card. */
export const InfoCard = ({ title, rows }: Props) =>
  rows.length > 0 && (
    <Card title={title}>
      {rows.map(({ name, value, picture }, index) => (
        <LabelledRow key={index} label={name} value={value || '--'} hasLine={index > 0}>
          {picture ? <NetworkImage name={picture} width={PICTURE} height={PICTURE} /> : undefined}
        </LabelledRow>
      ))}
    </Card>
  )
