/*
 * Defines the requests and plain events that drive the list and the detail of call-in orders. A
 * request joins three action types from `typesOf` with a function that turns its argument into an
 * address and, where needed, a body. The reducer listens to the steps of these requests and stores
 * what the events carry. The `new...` functions give both the starting values and, through
 * `ReturnType`, the types of the forms.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'
import type { CallInSection } from './callInDetailData'

const ORDER = '/inf/api/order'

/**
 * `page` starts at 1 because the list reducer reads it from this body, and 1 is the number that
 * begins the list anew.
 */
export const newListInput = () => ({ page: 1, limit: 20, stateStr: 'pending', token: '' })
export type CallInListInput = ReturnType<typeof newListInput>

/**
 * A function, so that no two forms share a record. The casts keep the derived type wide: under
 * strict checks a bare `[]` would become `never[]`, and no file could be put in.
 */
export const newSaveInput = () => ({
  orderId: '' as Id,
  subOrderId: '' as Id,
  content: '',
  files: [] as readonly unknown[],
  isSave: false,
})
export type OrderSaveInput = ReturnType<typeof newSaveInput>

export const newImageReview = () => ({
  visible: false,
  index: 0,
  images: [] as readonly unknown[],
})
export type ImageReview = ReturnType<typeof newImageReview>

/**
 * The id is encoded so that it stays one parameter: 'a&b' is sent as 'a%26b' and can't cut into
 * `type`.
 */
export const getHierarchyList = loads(typesOf('Call_In_Get_Hierarchy'), (id: Id) => ({
  url: `/kiba-bff/bff/vyra/rest/getHierarchyListById?id=${encodeURIComponent(id)}&type=orghc`,
}))
export const loadCallInTickets = loads(typesOf('Call_In_Ticket_List'), (body: CallInListInput) => ({
  url: `${ORDER}/getOrderList`,
  body,
}))
/** What was done is entered into it: a remembered order would bring the former text back. */
export const loadTicketDetail = loadsFresh(typesOf('CallIn_Load_Detail'), (body: unknown) => ({
  url: `${ORDER}/getOrderDetail`,
  body,
}))
export const loadDeviceDetail = loads(typesOf('CallIn_Device_Detail'), (objectId: Id) => ({
  url: `/kiba-bff/bff/ledger/rest/hierarchyInstantiationDetail?objectId=${encodeURIComponent(objectId)}`,
}))
export const orderAccept = writes(typesOf('Call_In_Ticket_OrderAccept'), (body: unknown) => ({
  url: `${ORDER}/orderAccept`,
  body,
}))
export const orderSave = writes(typesOf('CallIn_Order_Save'), (body: unknown) => ({
  url: `${ORDER}/orderSave`,
  body,
}))

/**
 * The reducer puts this in place of the whole input, so send every field, not just the changed
 * ones.
 */
export const saveTicketListInput = event<CallInListInput>('Call_In_Ticket_List_Input_Save')
export const callInListDestroyClear = event('Call_In_Ticket_List_Destroy_Clear')

export const saveDetailDataInfo = event<readonly CallInSection[]>('CallIn_Detail_DataInfo_Save')
export const saveAlarmDetailDataInfo = event<readonly CallInSection[]>(
  'Call_Alarm_Detail_DataInfo_Save',
)
export const callInOrderSaveInput = event<OrderSaveInput>('CallIn_Order_Save_Input')
export const imageReviewInfoSave = event<ImageReview>('CallIn_Detail_Image_Review')
export const callInDetailDestroyClear = event('CallIn_Detail_Destroy_Clear')
