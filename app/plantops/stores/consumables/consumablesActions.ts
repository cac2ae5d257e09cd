/*
 * Defines the requests and events for consumables tickets: their list, the ticket that is open,
 * and the warehouse exits that can be bound to it. Each request takes its action types from one
 * name and posts its argument as the body. The choice of helper matters: `loads` suits lists,
 * `loadsFresh` is for data that is edited afterwards, and `writes` is for changes. The events
 * carry what screens have chosen or altered, without asking the service.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import { typesOf, type RequestState } from '../../common/requestTypes'
import { today } from '../../common/timeText'
import { asksExitNo, savesExit } from '../outStore/warehouseExits'
import type { ConsumablesSubmission } from './consumablesDetailData'
import type { ConsumablesSection, ConsumablesSelection } from './consumablesRecords'

const LEDGER = '/kiba-bff/bff/ledger/rest'

/**
 * A function and not a constant because of the dates: `today()` runs at each call, so an app left
 * open overnight gets the new day in its next input. Start and end are equal, which limits the
 * list to one day.
 */
export const newListInput = () => ({
  pageNum: 1,
  pageSize: 20,
  departmentCodes: [] as readonly Id[],
  systemCodes: [] as readonly Id[],
  status: '3',
  filter: '',
  qrCode: '',
  startTime: today(),
  endTime: today(),
  customerId: '' as Id,
})
export type ConsumablesListInput = ReturnType<typeof newListInput>

/**
 * `pageNum` stands at the top of the body, where `BY_PAGE_NUM` looks for it. `use` limits the
 * exits to those for consumables; other texts would fit the type as well.
 */
export const newExitListInput = () => ({
  pageNum: 1,
  pageSize: 20,
  classroomIds: [] as readonly Id[],
  ownerShipSystemIds: [] as readonly Id[],
  isAllSystem: 0,
  use: '耗材更换',
})
export type ExitListInput = ReturnType<typeof newExitListInput>

export const loadConsumablesList = loads(
  typesOf('Consumables_Load_List'),
  (body: ConsumablesListInput) => ({
    url: `${LEDGER}/mobile/consumeTicket/queryConsumeTicketList`,
    body,
  }),
)
/** Its quantities are edited: a remembered ticket would bring the former ones back. */
export const loadConsumablesDetailInfo = loadsFresh(
  typesOf('Consumables_Detail_Info'),
  (body: unknown) => ({ url: `${LEDGER}/consumeTicket/detail`, body }),
)
/**
 * Number and saving of an exit are shared with the out-store code. Only the name is given here,
 * and it keeps these action types apart from those of other users of the same helpers.
 */
export const consumablesGetWarehouseTicketNo = asksExitNo('Consumables_Get_TicketNo')
export const generateWarehouseExitOrder = savesExit('Consumables_Save_WarehouseExit')
export const loadOutboundList = loads(
  typesOf('Consumables_Detail_Load_Outbound_List'),
  (body: ExitListInput) => ({ url: `${LEDGER}/getBindableWarehouseExitList`, body }),
)
export const bindTask = writes(typesOf('Consumables_Detail_BindTask'), (body: unknown) => ({
  url: `${LEDGER}/bindTask`,
  body,
}))
export const unbindTask = writes(
  typesOf('Consumables_Detail_Load_UnbindTask'),
  (body: unknown) => ({ url: `${LEDGER}/unbindTask`, body }),
)
/**
 * The body is not the ticket as it was loaded. `configConsumablesSubmitParams` makes it: the tests
 * show a list of users joined into '12,34' and the exits reduced to their numbers.
 */
export const submitConsumablesDetail = writes(
  typesOf('Consumables_Detail_Update'),
  (body: ConsumablesSubmission) => ({ url: `${LEDGER}/consumeTicket/submit`, body }),
)

type List = readonly unknown[]

export const saveConsumablesInput = event<ConsumablesListInput>('Consumables_List_Input_Save')
export const saveSearchText = event<string>('Consumables_List_SearchText')
export const consumablesDatePickerVisible = event<boolean>('Consumables_DatePicker_Visible')
export const consumablesTasksUpdate = event<List>('Consumables_Load_List_Results_Save')
export const consumablesListDestroyClear = event('Consumables_List_Destroy_Clear')

export const consumablesDetailInfoSave = event<readonly ConsumablesSection[]>(
  'Consumables_Detail_Info_Save',
)
/**
 * Unlike the other lists here, this one is typed as mutable, so a readonly array won't be
 * accepted.
 */
export const saveConsumablesList = event<ConsumablesSelection[]>(
  'Consumables_Save_Consumables_List',
)
/**
 * `RequestState` also has 'initial', which is not among the `STEPS` a request goes through. With
 * this event and the next, a screen can set such a status without sending anything.
 */
export const updateBindTaskStatus = event<RequestState>('Consumables_Detail_BindTask_Status')
export const updateUnbindTaskStatus = event<RequestState>(
  'Consumables_Detail_Update_UnbindTask_Status',
)
export const consumablesDetailDestroyClear = event('Consumables_Detail_Destroy_Clear')

export const spareListInputSave = event<ExitListInput>('Consumables_Detail_Save_List_Input')
export const updateConsumablesSpareList = event<List>('Consumables_Detail_SpareList_Save')
export const spareListDestroyClear = event('Consumables_Detail_SpareList_Destroy_Clear')
