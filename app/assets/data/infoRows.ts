import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import {
  NODE_TYPE,
  type AssetDocument,
  type LogbookHierarchyNode,
  type NodeReply,
  type Statistic,
} from './nodeRecords'

/** What a tap on a row opens. */
export type RowType =
  | 'temperature'
  | 'humidity'
  | 'dust'
  | 'busTemperature'
  | 'temperature1'
  | 'temperature2'
  | 'temperature3'
  | 'admin'
  | 'log'
  | 'ticketing'
  | 'tending'
  | 'singleLine'
  | 'planning'
  | 'PanelComponentSettings'
  | 'parameter'
  | 'historydata'
  | 'parent'
  | 'location'
  | 'web'
  | 'buildingAdmin'

/** One line of what is known of a node. */
export type InfoRow = {
  readonly title: string
  readonly value?: string | number | null
  readonly type?: RowType
  /** Something opens when the row is tapped, and the user may open it. */
  readonly isNav?: boolean
  /** Of an environment row: its value as text, null while nobody has entered one, and its unit. */
  readonly rvalue?: readonly [value: string | null, unit: string]
  /** Of a live value: which of several readings it is, such as "(最大值)". */
  readonly formula?: string
  /** Stands in place of a web address. */
  readonly actionLabel?: string
  /** Of an administrator. */
  readonly id?: Id
  readonly name?: string | null
  readonly phone?: string | null
  readonly email?: string | null
  /** The measured point, for its history. */
  readonly uniqueId?: Id
  readonly tagId?: number
  readonly unit?: string | null
  /** What the row's own screen lists. */
  readonly data?: readonly unknown[]
}

/** Rows that belong together, on a card. */
export type InfoSection = {
  /** Steady: the list tells its sections apart by it. */
  readonly key: string
  readonly title?: string
  /** Beside the title, a link leads to the history of the section's sensors. */
  readonly hasHistory?: boolean
  /** The device takes part in the longer warranty. */
  readonly hasWarranty?: boolean
  readonly data: readonly InfoRow[]
}

/** A photo of the node: its storage key, and the file of this phone that is on its way to one. */
export type NodePhoto = {
  readonly value?: string
  readonly pendingImageUri?: string
  /** A running number, since the same file can be chosen again after a failure. */
  readonly choice?: number
}

/** What the slices hold of every kind of node, beside what is the kind's own. */
export type NodeDetail = {
  /** Undefined where the service does not say it. */
  readonly name?: string
  readonly photo: NodePhoto
  /** It was entered by hand: who may, renames and deletes it. */
  readonly isLogbook: boolean
  readonly logCount: number
  readonly runningTickets: number
  readonly finishedTickets: number
  readonly documents: readonly AssetDocument[]
  readonly parent?: LogbookHierarchyNode
}

const countOf = (value: number | null | undefined) => value ?? 0

const withKey = (document: AssetDocument): AssetDocument =>
  document.FileType ? { ...document, PictureId: document.ImageId } : document

/** A photo that is on its way to the service goes on when the node is loaded again meanwhile. */
export function toNodeDetail(reply: NodeReply, before?: NodeDetail): NodeDetail {
  const { ParentId, ParentName, ParentType, ParentSubType } = reply
  return {
    name: reply.Name || undefined,
    photo: { ...before?.photo, value: reply.LogoKey ?? undefined },
    isLogbook: Number(reply.IsLogbook) === 1,
    logCount: recordsIn(reply, 'SceneLogs').length,
    runningTickets: countOf(reply.RunningTicketsCount),
    finishedTickets: countOf(reply.HistoryTicketsCount),
    documents: recordsIn(reply, 'SingleLineDiagrams').map(withKey),
    ...(ParentId && {
      parent: { Id: ParentId, Name: ParentName, Type: ParentType, SubType: ParentSubType },
    }),
  }
}

/** A row only where there is something to say. */
export const factRow = (title: string, value?: string | null): readonly InfoRow[] =>
  value ? [{ title, value }] : []

/** `textOf` may round what the service has measured. */
export function statisticRows(
  { StatisticData }: NodeReply,
  textOf: (statistic: Statistic) => Id = ({ Value }) => Value ?? '',
): readonly InfoRow[] {
  const statistics = [
    ...recordsIn(StatisticData, 'BasicStatistic'),
    ...recordsIn(StatisticData, 'DeviceStatistic'),
  ]
  return statistics.map(each => ({ title: each.Key, value: `${textOf(each)}${each.Unit ?? ''}` }))
}

export const documentSection = ({ documents }: NodeDetail): InfoSection => ({
  key: 'documents',
  data: [{ title: '资产文档', value: documents.length, isNav: true, type: 'singleLine' }],
})

type ParentKind = 'room' | 'panel' | 'circuit'

/** The way up, for the kinds of parents that this node's screen opens. */
export function parentSection({ parent }: NodeDetail, opened: readonly ParentKind[]): InfoSection {
  const isNav = opened.some(kind => NODE_TYPE[kind] === parent?.Type)
  const row = { title: '父节点', value: parent?.Name, type: 'parent', isNav } as const
  return { key: 'parent', data: parent ? [row] : [] }
}

/** What was done at the node, and what is still to do. */
export const ticketSections = (node: NodeDetail): readonly InfoSection[] => [
  {
    key: 'ticketing',
    data: [{ title: '未完成工单', value: node.runningTickets, isNav: true, type: 'ticketing' }],
  },
  {
    key: 'tending',
    data: [{ title: '已完成工单', value: node.finishedTickets, isNav: true, type: 'tending' }],
  },
]
