import type { Id } from '@/app/core/common/id'
import type { ExitRecord, NumberedCard } from '../../common/exitCards'
import type { DetailSection, ShownRow } from '../../common/formSections'
import type {
  ConsumablesDetailItemType,
  ConsumablesReplacementStatus,
  ConsumablesStatus,
} from '../../common/plantOpsEnums'

export type Maybe<T> = T | null | undefined

export type SpareRecord = {
  readonly sparePartAssetId: Id
  readonly ticketId?: Id
  readonly name?: string
  readonly sparePartCode?: string
  readonly quantity?: Maybe<number | string>
}

/** An order to replace spare parts of one device, as the service sends it. */
export type ConsumablesTicket = {
  readonly code?: string
  readonly name?: string
  readonly planDate?: Maybe<string>
  readonly deviceId?: Id
  readonly deviceName?: Maybe<string>
  readonly status?: Maybe<Id>
  readonly cancelReason?: Maybe<string>
  readonly remark?: Maybe<string>
  readonly departmentCode?: Maybe<Id>
  readonly systemCode?: Maybe<Id>
  /** Who does it: the ids of users, as a list or in one text, or the code of a title. */
  readonly taskObject?: Maybe<string | readonly Id[]>
  readonly spareList?: Maybe<readonly SpareRecord[]>
  readonly warehouseExitList?: Maybe<readonly ExitRecord[]>
}

export type ConsumablesReplacementRow = {
  readonly id: Id
  readonly ticketId?: Id
  readonly name?: string
  readonly code?: string
  quantity?: Maybe<number | string>
  inputStatus: ConsumablesReplacementStatus
  readonly inputPlaceholder: string
}

/** A spare part that is chosen for the replacement. */
export type ConsumablesSelection = {
  readonly id: Id
  readonly name?: string
  readonly sparePartCode?: string
  readonly quantity?: Maybe<number | string>
}

type Of<T extends ConsumablesDetailItemType, Content> = DetailSection & {
  readonly sectionType: T
} & Content
export type ConsumablesSection =
  | Of<ConsumablesDetailItemType.basicMsg, { readonly data: readonly ShownRow[] }>
  | Of<
      ConsumablesDetailItemType.exchangeList,
      { status: ConsumablesStatus; data: ConsumablesReplacementRow[] }
    >
  | Of<ConsumablesDetailItemType.outbound, { data: readonly NumberedCard[] }>
