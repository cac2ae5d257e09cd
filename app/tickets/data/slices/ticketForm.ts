import dayjs from 'dayjs'
import { TimeFormatYMD } from '@/app/core/common/commonUtils'
import type { Id } from '@/app/core/common/id'
import type { Asked } from '@/app/core/common/slices'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import type {
  AlarmOfTicket,
  AssetEntry,
  AttachmentEntry,
  ExecutorEntry,
  PlanOfTicket,
} from '@/app/tickets/data/formRecords'

/** The form in which a work order is created or edited. */
export type TicketForm = {
  readonly CustomerId: Id | null
  /** 0 until it is chosen. */
  readonly TicketType: number
  readonly Title: string
  readonly Content: string
  /** "YYYY-MM-DD HH:mm", or a day alone. */
  readonly StartTime: string
  readonly EndTime: string
  /** The system that the work is about: a key of `allClass`. */
  readonly SysClass: Id
  readonly allClass: Readonly<Record<string, string>>
  readonly Assets: readonly AssetEntry[]
  readonly selectAssets: readonly AssetEntry[]
  readonly Executors: readonly ExecutorEntry[]
  readonly selectUsers: readonly ExecutorEntry[]
  /** What the work order comes from. */
  readonly alarm: AlarmOfTicket | null
  readonly plan?: PlanOfTicket
  /** Absent when the edited record says nothing about them. */
  readonly attachments?: readonly AttachmentEntry[]
  readonly Documents?: readonly unknown[]
  /** Who may work on the chosen assets. */
  readonly TicketExecutors?: readonly ExecutorEntry[]
  /** What lies below the site of the edited work order. */
  readonly assetChildren?: readonly HierarchyNode[]
  /** Until the form is filled. */
  readonly isFetching: boolean
  /** 1 at rest or while it is saved, 2 saved, 3 failed. */
  readonly isPosting: 1 | 2 | 3
  /** The request that saves it. */
  readonly saving?: unknown
  readonly asked?: Asked
}

const today = dayjs().format(TimeFormatYMD)

export const EMPTY_FORM: TicketForm = {
  CustomerId: null,
  TicketType: 0,
  Title: '',
  Content: '',
  StartTime: today,
  EndTime: today,
  SysClass: 1,
  allClass: {},
  Assets: [],
  selectAssets: [],
  Executors: [],
  selectUsers: [],
  alarm: null,
  isFetching: true,
  isPosting: 1,
}

/** The form's own lists and what the pickers start from are the same. */
export const withAssets = (Assets: readonly AssetEntry[]) => ({ Assets, selectAssets: Assets })
export const withExecutors = (Executors: readonly ExecutorEntry[]) => ({
  Executors,
  selectUsers: Executors,
})
