/*
 * Declares the requests about repair orders and the events that carry inputs, rows and form
 * sections. The `new` functions give the starting inputs, and the types are derived from them by
 * `ReturnType`. A field added to one of them therefore changes what its request and its save event
 * both demand. Loading, saving and noting an input are separate actions: the save events for
 * inputs send nothing themselves.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'
import { today } from '../../common/timeText'
import type { RepairAddSection } from './repairAddData'
import type { RepairSection } from './repairDetailData'

const LEDGER = '/kiba-bff/bff/ledger/rest'
/**
 * Base for requests about single orders. `loadRepairList` builds its address from `LEDGER` with a
 * mobile path instead, so a change here does not reach it.
 */
const TASK = `${LEDGER}/repairTask`

/**
 * The casts matter for the derived type: a bare null would make `source` accept nothing but null,
 * and a chosen source would not fit `RepairSearch`. Both dates are read at the call, so the first
 * range is the current day.
 */
export const newSearch = () => ({
  pageNum: 1,
  pageSize: 20,
  filter: '',
  status: ['4'],
  source: null as string | null,
  executorId: null as Id | null,
  startTime: today(),
  endTime: today(),
  customerId: '' as Id,
  qrCode: '',
})
export type RepairSearch = ReturnType<typeof newSearch>

/**
 * Goes out whole as the body of `saveTaskRepairList`: the two fault texts stand beside the records
 * in `list`, so all of them are sent together.
 */
export const newRecordsInput = () => ({
  id: null as Id | null,
  taskId: null as Id | null,
  faultCause: '',
  faultPhenomenon: '',
  list: [] as readonly unknown[],
})
export type RecordsInput = ReturnType<typeof newRecordsInput>

/**
 * Every key is there from the start, with null for an id not chosen yet. JSON keeps a null but
 * drops an undefined, so use null for a new optional id if its key has to be sent.
 */
export const newOrder = () => ({
  saveType: 'submit',
  id: null as Id | null,
  code: '',
  name: '',
  departmentCode: null as Id | null,
  systemCode: null as Id | null,
  deviceId: null as Id | null,
  deviceName: '',
  type: '',
  source: '',
  relateCode: '',
  remark: '',
  executorIds: [] as readonly Id[],
  copiedIds: [] as readonly Id[],
  planDate: '',
  fileAttribute: '',
})
export type NewOrder = ReturnType<typeof newOrder>

/**
 * The page fields are `page` and `size` here, but `pageNum` and `pageSize` in the search and in
 * the order query. Paging code for one does not fit the other unchanged.
 */
export const newDeviceQuery = () => ({
  page: 1,
  size: 20,
  parentId: [] as readonly Id[],
  deviceCodeOrName: null as string | null,
})
export type DeviceQuery = ReturnType<typeof newDeviceQuery>

/**
 * `isAllSystem` is a number, so the derived type refuses true and false.
 */
export const newOrderQuery = () => ({
  departmentCode: null as Id | null,
  systemCode: null as Id | null,
  deviceId: null as Id | null,
  isAllSystem: 0,
  pageNum: 1,
  pageSize: 20,
  type: '',
  filter: null as string | null,
})
export type OrderQuery = ReturnType<typeof newOrderQuery>

export const loadRepairList = loads(typesOf('Repair_List'), (body: RepairSearch) => ({
  url: `${LEDGER}/mobile/repairTask/queryData`,
  body,
}))
export const loadRepairBasicDetail = loads(typesOf('Repair_Detail_Get_Basic'), (body: unknown) => ({
  url: `${TASK}/getBaseDetail`,
  body,
}))
export const loadDetailRepairList = loads(
  typesOf('Repair_Detail_Get_RepairList'),
  (body: unknown) => ({ url: `${TASK}/getRepairList`, body }),
)
export const saveTaskRepairList = writes(
  typesOf('Repair_Detail_Save_RepairList'),
  (body: RecordsInput) => ({ url: `${TASK}/saveRepairList`, body }),
)
/**
 * Takes the bare id of a device and wraps it into the body itself. The files asked for are those
 * of the device; `configRepairAbnormalImages` later picks the order's own out of such a list by
 * their ids.
 */
export const loadRepairImages = loads(typesOf('Repair_Detail_File_List'), (deviceId: Id) => ({
  url: `${LEDGER}/getDeviceFileList`,
  body: { deviceId },
}))
export const repairDetailSubmit = writes(typesOf('Repair_Detail_Submit'), (body: unknown) => ({
  url: `${TASK}/submitWorkOrder`,
  body,
}))
/** A number of its own for each order: a remembered one belongs to the order before. */
export const getCodeByEnum = loadsFresh(typesOf('Repair_Add_Get_Code'), (body: unknown) => ({
  url: `${LEDGER}/common/getCodeByEnum`,
  body,
}))
export const repairSaveBaseDetail = writes(typesOf('Repair_Add_Save_Detail'), (body: NewOrder) => ({
  url: `${TASK}/saveBaseDetail`,
  body,
}))
export const getBoundedDevice = loads(typesOf('Repair_Add_Load_Device'), (body: DeviceQuery) => ({
  url: `${LEDGER}/getBoundedDevice`,
  body,
}))
export const getRelateWorkOrders = loads(
  typesOf('Repair_Add_Load_RelateWorkOrders'),
  (body: OrderQuery) => ({ url: `${TASK}/getRelateWorkOrders`, body }),
)

/**
 * The elements are unknown on purpose of the type: a reader has to check or cast a row before
 * using its fields.
 */
type List = readonly unknown[]

export const saveRepairListInput = event<RepairSearch>('Repair_List_Input_Save')
export const saveRepairSearchText = event<string>('Repair_Search_Text_Save')
export const repairDatePickerVisible = event<boolean>('Repair_DatePicker_Visible')
export const repairTasksUpdate = event<List>('Repair_List_Results_Save')
export const repairListDestroyClear = event('Repair_List_Destroy_Clear')

export const saveRepairBasicMsg = event<readonly RepairSection[]>('Repair_Basic_Message_Save')
export const saveSparePartsReplacementData = event<List>('Spare_Parts_Replacement_Data_Save')
export const saveReceivingToolsData = event<List>('Receiving_Tools_Data_Data_Save')
/**
 * Carries the input without sending it; `saveTaskRepairList` is the request, and takes the same
 * type.
 */
export const saveRepairDetailSaveRepairListInput = event<RecordsInput>(
  'Repair_Detail_Save_Repair_Input_Save',
)
/**
 * The second argument makes the content of the action, so this event carries an empty `data`,
 * while the other clearing events are declared without one.
 */
export const repairDetailDestroyClear = event('Repair_Detail_Destroy_Clear', () => ({ data: '' }))

export const saveRepairAddTaskInfo = event<readonly RepairAddSection[]>('Repair_Add_Task_Save')
/**
 * Takes the same `NewOrder` as the request `repairSaveBaseDetail`, so an order kept this way can
 * be sent unchanged.
 */
export const repairSaveDetailInputSave = event<NewOrder>('Repair_Add_Save_Detail_Input_Save')
export const relateDeviceInputSave = event<DeviceQuery>('Repair_Add_Load_Device_Input_Save')
export const saveRelateDevice = event<List>('Repair_Add_Load_Device_Save_Device')
export const relateWorkOrdersInputSave = event<OrderQuery>('Repair_Add_RelateWorkOrders_Input_Save')
export const saveRelateWorkOrders = event<List>('Repair_Add_RelateWorkOrders_Save')
export const repairAddDestroyClear = event('Repair_Add_Destroy_Clear')
export const repairSelectDeviceDestroyClear = event('Repair_Select_Device_Destroy_Clear')
export const repairSelectOrderDestroyClear = event('Repair_Select_Order_Destroy_Clear')
