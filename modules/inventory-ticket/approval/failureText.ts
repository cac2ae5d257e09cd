import { localStr } from '@/modules/inventory-ticket/texts/texts'
import type { ApiResult } from '@/modules/ticket-kit/service/restClient'

/** What was to follow from an approval and did not, and why. */
export type Failure = {
  readonly what: 'lang_approval_devices' | 'lang_approval_scrap' | 'lang_approval_write_off'
  readonly code: ApiResult['code']
  readonly reason: string
}

/** A line for each reason; many devices can fail for the same one. */
export function failureText(failures: readonly Failure[]): string {
  const counts = new Map<string, number>()
  for (const { what, reason } of failures) {
    const line = [localStr(what), reason].filter(Boolean).join(': ')
    counts.set(line, (counts.get(line) ?? 0) + 1)
  }
  return [...counts].map(([line, count]) => (count > 1 ? `${line} (${count})` : line)).join('\n')
}
