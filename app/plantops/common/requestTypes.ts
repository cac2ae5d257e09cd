import type { RequestStatus } from '@/app/core/net/networkClient'

/** How far a request is. */
export type RequestState = (typeof RequestStatus)[keyof typeof RequestStatus]

/** What `follow` keeps of a request: it runs, it is done, it has failed. */
export const STEPS = ['loading', 'success', 'error'] as const

/** The action types of a request, whose last one ends in one of two words. */
export const typesOf = (name: string, failed: 'Error' | 'Failure' = 'Error') =>
  [`${name}_Request`, `${name}_Success`, `${name}_${failed}`] as const
