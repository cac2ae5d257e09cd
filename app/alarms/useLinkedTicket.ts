import { useMemo } from 'react'
import { listIn } from '@/app/core/common/actions'
import { askService } from '@/app/core/net/askService'
import { useOnlineFreshness } from '@/app/core/session/useFreshness'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import type { LinkedTicket } from './alarmPages'

type Found = { readonly list?: readonly LinkedTicket[] | null } | null

/**
 * The ticket that was made for an alarm, here or elsewhere; null when there is none, undefined while
 * nobody knows. Without a key nothing is asked.
 */
export function useLinkedTicket(
  businessKey: string | undefined,
  alarmType: number | undefined,
): LinkedTicket | null | undefined {
  const ask = useMemo(() => {
    if (!businessKey) return null
    const owners = [{ ownerType: 2, ownerId: businessKey }]
    return () => askService<Found>('ticket/pageList', { owners, alarmType, pageNo: 1, pageSize: 1 })
  }, [businessKey, alarmType])
  const { data, reload } = useOnlineAnswer(ask)
  useOnlineFreshness(() => ask && reload())
  return data === undefined ? undefined : (listIn(data, 'list')[0] ?? null)
}
