import type { Id } from './id'

/** Events have ids as texts, and an empty one where there is none. */
export const idTrace = (id?: Id | null): string => (id ? String(id) : '')

type Place = {
  readonly customerId?: Id | null
  readonly customerName?: string | null
  readonly buildId?: Id | null
  readonly buildName?: string | null
}

/** Where something happened, as events name it. */
export const placeTrace = (place?: Place) => ({
  customer_id: idTrace(place?.customerId),
  customer_name: place?.customerName ?? '',
  building_id: idTrace(place?.buildId),
  building_name: place?.buildName ?? '',
})
