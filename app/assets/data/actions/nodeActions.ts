import type { Id } from '@/app/core/common/id'
import { event, loadsFresh, writes } from '@/app/core/common/requests'

// What every kind of node has: field logs, work orders, maintenance plans, administrators, a photo

type Body = Readonly<Record<string, unknown>>

export const loadAssetLogs = loadsFresh('ASSET_LOGS', (hierarchyId: Id) => ({
  url: `/qoxapi/api/hierarchy/${encodeURIComponent(hierarchyId)}/scenelogs`,
  hierarchyId,
}))

export const saveLog = writes('ASSET_LOG_SAVE', (log: Body, isCreate: boolean) => ({
  url: `/qoxapi/api/scenelogs/${isCreate ? 'create' : 'update'}`,
  body: log,
}))

export const deleteLog = writes('ASSET_LOG_DELETE', (logId: Id) => ({
  url: `/qoxapi/api/scenelogs/delete/${encodeURIComponent(logId)}`,
  body: { logId },
}))

/** One page of a node's work orders. */
export type NodeTicketQuery = {
  readonly CustomerId?: Id
  readonly TicketStatus: readonly number[]
  /** From 1. */
  readonly CurrentPage: number
  readonly ItemsPerPage: number
  readonly AssetId: Id
  readonly hierarchyId: Id
  readonly Sort: Readonly<Record<string, 'ASC' | 'DESC'>>
}

export const loadTicketingList = loadsFresh('ASSET_TICKETING', (body: NodeTicketQuery) => ({
  url: '/qoxapi/api/tickets/searchall',
  body,
}))

export const loadTendingHistory = loadsFresh('ASSET_TENDING', (hierarchyId: Id) => ({
  url: `/qoxapi/api/tickets/hierarchytickets/${encodeURIComponent(hierarchyId)}`,
  hierarchyId,
}))

export const loadPlannings = loadsFresh('PLANNING', (CustomerId: Id | undefined, node: Id) => ({
  url: '/qoxapi/api/maintainplan/search',
  body: {
    IsFinished: false,
    CurrentPage: 0,
    ItemsPerPage: 9999,
    CustomerId,
    HierarchyIds: [node],
  },
}))

export const loadPlanningDetail = loadsFresh('PLANNING_DETAIL', (planId: Id) => ({
  url: `/qoxapi/api/maintainplan/${encodeURIComponent(planId)}`,
  data: { planId },
}))

export const loadContacts = loadsFresh('CONTACTS_LOAD', (hierarchyId: Id) => ({
  url: `/qoxapi/api/common/HierarchyAdministrators/${encodeURIComponent(hierarchyId)}`,
  hierarchyId,
}))

/** Reads the texts of a nameplate; `content` is its photo as Base64 text. */
export const loadTextFromImage = loadsFresh('LOGBOOK_OCR', (content: string) => ({
  url: '/qoxapi/api/common/AliOcrFile',
  body: { content },
}))

/** The kinds of nodes that have a photo of their own. */
export type PhotoKind = 'room' | 'panel' | 'device' | 'switch_box' | 'building'

/** The screen of a node was closed: what was measured there is old when it opens again. */
export const leaveNode = event<Id>('ASSET_LEFT')

type Picked = { readonly uri: string }

/** A photo was chosen for a node, and is on its way to the service. */
export const changeImage = event(
  'ASSET_IMAGE_CHANGED',
  (hierarchyType: PhotoKind, hierarchyId: Id, data: readonly Picked[]) => ({
    hierarchyType,
    hierarchyId,
    data,
  }),
)

/** It is at the service, under this storage key; without one, the service has refused it. */
export const changeImageComplete = event(
  'ASSET_IMAGE_CHANGED_COMPLETE',
  (hierarchyType: PhotoKind, hierarchyId: Id, imageKey?: string) => ({
    hierarchyType,
    hierarchyId,
    data: imageKey,
  }),
)
