import dayjs from 'dayjs'
import type { Customer } from './customers'
import type { MainItem } from './inspections'
import type { User } from './users'

export const timeText = (time?: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD HH:mm:ss')

export const ORDER = {
  notStarted: 1,
  executing: 2,
  closed: 3,
  submitted: 4,
  awaitingDispatch: 5,
  sentBack: 9,
} as const

export const INSPECTION = 6
export const RUSH_REPAIR = 7
/** The `UserTicketStatus` of a rush repair whose executor has arrived. */
export const ON_SITE = 3

export type Picture = { PictureId: string; FileName?: string }

export type OrderLog = {
  Id: number
  TicketId: number
  Content: string
  Pictures: Picture[]
  CreateUser: number
  CreateUserName: string
  UpdateTime: string
  /** 2 was written by the service itself. */
  LogType: 1 | 2
}

export type OrderMessage = {
  Id: number
  TicketId: number
  Content: string
  Pictures: Picture[]
  UserName: string
  CreateTime: string
}

/** A node of the installation, as the first generation names it. */
export type OrderAsset = {
  HierarchyId: number
  HierarchyName: string
  HierarchyType: number
  IsAsset: boolean
  SubType: number
  Lat: number
  Lng: number
}

/** A work order as the service keeps it. */
export type WorkOrder = {
  readonly Id: number
  readonly TicketNum: string
  readonly CustomerId: number
  readonly CustomerName: string
  readonly CreateUser: number
  readonly CreateUserName: string
  readonly CreateTime: string
  TicketType: number
  Title: string
  /** The task; an inspection has its form instead. */
  Content: string
  InspectionContent?: [{ MainItems: MainItem[] }]
  SysClass: number
  Status: number
  UserTicketStatus: number
  /** An executor still has to accept it. */
  IsDJD: boolean
  IsUrgent: boolean
  IsRead: boolean
  StartTime: string
  EndTime: string
  ActualStartTime: string | null
  ActualEndTime: string | null
  Assets: OrderAsset[]
  BuildingNames: string[]
  Executors: { UserId: number; UserName: string; UserRoleName: string }[]
  RejectReason?: string
  RejectUser?: { RealName: string; Photo: string | null }
  RejectTime?: string
  Summary: string
  ChiefOperatorConductResult: string
  SignFilePath: string | null
  ChiefOperatorSignFilePath: string | null
  Documents: { DocumentId: number; DocumentName: string; Size: number; OssKey?: string }[]
  Logs: OrderLog[]
  Discusses: OrderMessage[]
  /** The last number that a log or a message got: a deleted one leaves its own to no other. */
  lastEntryId: number
  /** Who changed it when, by login name. */
  Process: { Time: string; UserName: string }[]
  /** What the newer service keeps of it: attachments and the time estimate. */
  extensionProperties?: object
}

/** Logs and messages are numbered so that they tell their work order. */
export const entryIdsOf = (orderId: number) => orderId * 1000
export const orderOfEntry = (entryId: number) => Math.floor(entryId / 1000)

/** As it is sent: the form of an inspection travels parsed, and as the text of `Content` too. */
export const orderRecord = ({ lastEntryId: _, ...order }: WorkOrder) => ({
  ...order,
  Content: order.InspectionContent ? JSON.stringify(order.InspectionContent) : order.Content,
  ExecutorNames: order.Executors.map(({ UserName }) => UserName),
})

/** A work order as it begins, save for what is given. */
export const newOrder = (
  Id: number,
  customer: Customer,
  creator: User,
  given: Partial<WorkOrder>,
): WorkOrder => ({
  Id,
  TicketNum: `GD${Id}`,
  CustomerId: customer.id,
  CustomerName: customer.name,
  CreateUser: creator.id,
  CreateUserName: creator.realName,
  CreateTime: timeText(),
  TicketType: 4,
  Title: '',
  Content: '',
  SysClass: 6,
  Status: ORDER.notStarted,
  UserTicketStatus: 0,
  IsDJD: false,
  IsUrgent: false,
  IsRead: true,
  StartTime: timeText(),
  EndTime: timeText(),
  ActualStartTime: null,
  ActualEndTime: null,
  Assets: [],
  BuildingNames: [],
  Executors: [],
  Summary: '',
  ChiefOperatorConductResult: '',
  SignFilePath: null,
  ChiefOperatorSignFilePath: null,
  Documents: [],
  Logs: [],
  Discusses: [],
  lastEntryId: entryIdsOf(Id),
  Process: [],
  ...given,
})
