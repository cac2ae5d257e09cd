/*
 * Shows a ticket's state as a badge, with its text from `stateLabel` and its tone from a table.
 */
import { STATE } from '@/modules/ticket-kit/records/codes'
import { stateLabel } from '@/modules/ticket-kit/texts/labels'
import { Badge, type Tone } from './Badge'

/**
 * A state without an entry, such as `STATE.ignored`, turns grey, and so does a missing one: it is
 * looked up as 0, which is no key here.
 */
const TONES: Readonly<Record<number, Tone>> = {
  [STATE.toDo]: 'plain',
  [STATE.inProgress]: 'info',
  [STATE.submitted]: 'warning',
  [STATE.rejected]: 'error',
  [STATE.completed]: 'brand',
}

export const StateBadge = ({ state }: { readonly state?: number }) => (
  <Badge text={stateLabel(state)} tone={TONES[state ?? 0] ?? 'grey'} />
)
