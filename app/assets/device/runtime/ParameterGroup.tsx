/*
 * Draws a card whose header opens and closes a list of labelled rows. The open state comes in with
 * the group: a press hands the whole group to `onToggle`, and the rows show once the caller passes
 * `isExpanded` as true.
 */
import { memo } from 'react'
import { Card } from '@/app/ui/widgets/Card'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { RuntimeSectionHeader } from './RuntimeSectionHeader'

type Group = {
  readonly key: string
  readonly title: string
  readonly isExpanded?: boolean
  readonly data: readonly { readonly title: string; readonly value?: string | number | null }[]
}

/**
 * `memo` compares both props by identity, so `onToggle` must stay the same function between
 * renders.
 */
type Props = { readonly group: Group; readonly onToggle: (group: Group) => void }

/** Parameters that open and close together. Drawn again only when one of them changes. */
export const ParameterGroup = memo(function ParameterGroup({ group, onToggle }: Props) {
  const { title, isExpanded, data } = group
  return (
    <Card>
      <RuntimeSectionHeader title={title} isExpanded={isExpanded} onPress={() => onToggle(group)} />
      {isExpanded &&
        data.map((row, index) => (
          <LabelledRow key={index} hasLine={index > 0} label={row.title} value={row.value} />
        ))}
    </Card>
  )
})
