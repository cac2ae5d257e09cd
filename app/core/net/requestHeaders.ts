import type { Id } from '@/app/core/common/id'
import { getLanguage } from '@/app/core/texts/localization'

/** The headers of every request whose body and answer are JSON. */
export const jsonHeaders = (): Record<string, string> => ({
  'Content-Type': 'application/json',
  Accept: 'application/json',
  'Cache-Control': 'no-store',
  'Accept-Language': getLanguage() === 'en' ? 'en-US' : 'zh-CN',
})

/** The customer that a request is about, and the tenant that the customer belongs to. */
export const customerHeaders = (customerId?: Id, tenantId?: Id): Record<string, string> => ({
  ...(customerId && { Generic_field: String(customerId) }),
  ...(tenantId && { 'x-tenant': String(tenantId) }),
})
