import { useMemo } from 'react'
import { recordsIn } from '@/app/core/common/actions'
import { askService } from '@/app/core/net/askService'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import type { LinkedTicket } from './alarmPages'

type Found = { readonly list?: readonly LinkedTicket[] | null } | null

export type TicketLookup<T> = {
  /** Null when there is none, undefined until the service has answered. */
  readonly ticket: T | null | undefined
  readonly hasFailed: boolean
  readonly lookAgain: () => void
}

/** The ticket that was made for an alarm, here or elsewhere. Without a key nothing is asked. */
export function useLinkedTicket(
  businessKey: string | null | undefined,
  alarmType: number | null | undefined,
): TicketLookup<LinkedTicket> {
  const ask = useMemo(() => {
    if (!businessKey) return null
    const owners = [{ ownerType: 2, ownerId: businessKey }]
    return () => askService<Found>('ticket/pageList', { owners, alarmType, pageNo: 1, pageSize: 1 })
  }, [businessKey, alarmType])
  const { status, data, reload } = useOnlineAnswer(ask)
  useOnlineFreshness(() => ask && reload())
  return {
    ticket: data === undefined ? undefined : (recordsIn(data, 'list')[0] ?? null),
    hasFailed: status === 'failed',
    lookAgain: () => void reload(),
  }
}
