/*
 * Builds the requests and events for spare parts leaving the store: the list of exits, one exit in
 * detail, saving and submitting, and the choice of parts for a new exit. The functions at the top
 * make blank inputs, to be filled and then passed as request bodies or kept by the save events.
 * Saving, submitting and asking for an exit number are made by helpers from `warehouseExits`; the
 * loads are put together here.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads, loadsFresh } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'
import { today } from '../../common/timeText'
import type { SavedExitSection } from './spareOutStoreDetailData'
import type { NewExitSection, SparePart } from './spareOutStoreNewData'
import { asksExitNo, savesExit, type WarehouseExit } from './warehouseExits'

const LEDGER = '/kiba-bff/bff/ledger/rest'

/**
 * Every call gives a new object with its own `detailList`, so two forms never share one.
 */
export const newSaveInput = (): WarehouseExit => ({
  id: null,
  warehouseExitNo: '',
  use: '',
  associatedVoucher: '',
  recipient: '',
  warehouseExitTime: '',
  remark: '',
  classroomId: null,
  ownershipSystemId: null,
  updateTime: '',
  deviceId: '',
  deviceName: '',
  updateUser: '',
  detailList: [],
})

/**
 * Has the same type as `newSaveInput` but not the same content: `deviceId` starts as null and not
 * as text, and `warehouseExitCancelTime` is there too. The two can't be swapped without changing
 * what is sent.
 */
export const newSubmitInput = (): WarehouseExit => ({
  classroomId: null,
  ownershipSystemId: null,
  remark: '',
  warehouseExitNo: '',
  warehouseExitTime: '',
  recipient: '',
  updateUser: '',
  updateTime: '',
  deviceId: null,
  deviceName: '',
  id: null,
  use: '',
  associatedVoucher: '',
  detailList: [],
  warehouseExitCancelTime: '',
})

/**
 * The dates are bare days, both today, without the clock times that the list of stock counts adds.
 * The page field is `pageNum` here, where that list has `pageNo`.
 */
export const newListInput = () => ({
  pageNum: 1,
  pageSize: 20,
  classroomIds: [] as readonly Id[],
  ownerShipSystemIds: [] as readonly Id[],
  isAllSystem: 1,
  qrCode: '',
  customerId: 0 as Id,
  warehouseExitNo: '',
  startTime: today(),
  endTime: today(),
})
export type OutStoreListInput = ReturnType<typeof newListInput>

/**
 * The casts widen null so that an id can be stored later. `isAllSystem` starts at 0 here but at 1
 * in `newListInput`.
 */
export const newSpareListInput = () => ({
  classroomId: null as Id | null,
  isAllSystem: 0,
  nameOrCode: '',
  ownershipSystemId: null as Id | null,
  pageNum: 1,
  pageSize: 20,
})
export type SpareListInput = ReturnType<typeof newSpareListInput>

export const loadSpareOutStoreList = loads(
  typesOf('SpareOutStore_Load_List'),
  (body: OutStoreListInput) => ({
    url: `${LEDGER}/mobile/sparePart/queryWarehouseExitList`,
    body,
  }),
)
/** What came back to the store is entered into it: a remembered exit would undo that. */
export const loadDetailInfo = loadsFresh(typesOf('SpareOutStore_Load_Detail'), (body: unknown) => ({
  url: `${LEDGER}/getWarehouseExitDetail`,
  body,
}))
/**
 * Saving and submitting come from the same helper and differ only in the action name passed in, so
 * that name is what tells their actions apart.
 */
export const saveWarehouseExit = savesExit('SpareOutStore_Save_WarehouseExit')
export const submitSpareOutStore = savesExit('SpareOutStore_Submit')
export const getWarehouseTicketNo = asksExitNo('SpareOutStore_New_Get_TicketNo')
/**
 * The default body applies when the argument is left out or undefined; a body passed in replaces
 * it whole and isn't merged with it, so it must bring both fields.
 */
export const getDeviceDictionary = loads(
  typesOf('SpareOutStore_New_Get_DeviceDictionary'),
  (body: unknown = { typeCode: 'COMP_SPAREPART_Purpose', status: 1 }) => ({
    url: `${LEDGER}/common/getDeviceDictionary`,
    body,
  }),
)
export const loadChooseSparePartList = loads(
  typesOf('SpareOutStore_New_Load_SparePartList'),
  (body: SpareListInput) => ({ url: `${LEDGER}/getChooseSparepartList`, body }),
)

export const saveSpareOutStoreListInput = event<OutStoreListInput>('SpareOutStore_List_Input_Save')
export const spareOutStoreSaveSearchText = event<string>('SpareOutStore_List_Save_Search_Text')
export const saveDatePickerVisible = event<boolean>('SpareOutStore_List_DatePicker_Visible')
export const spareOutStoreListDestroyClear = event('SpareOutStore_List_Destroy_Clear')

export const spareOutStoreDataInfoSave = event<readonly SavedExitSection[]>(
  'SpareOutStore_DetailInfo_Save',
)
/**
 * Carries the same type as `submitInputSave`, so the compiler won't notice if one is sent in place
 * of the other.
 */
export const saveWarehouseExitInputSave = event<WarehouseExit>(
  'SpareOutStore_WarehouseExit_Input_Save',
)
export const spareOutStoreDestroyClear = event('SpareOutStore_Destroy_Clear')

export const saveNewPareOutStoreDataInfo = event<readonly NewExitSection[]>(
  'SpareOutStore_New_DataInfo_Save',
)
export const submitInputSave = event<WarehouseExit>('SpareOutStore_New_Submit_Input_Save')
export const saveLoadSparePartListInput = event<SpareListInput>(
  'SpareOutStore_New_Load_SparePartList_Input',
)
export const saveSparePartListData = event<readonly SparePart[]>('SpareOutStore_SparePartList_Save')
export const spareOutStoreAddDestroyClear = event('SpareOutStore_New_Destroy_Clear')
/**
 * The list, the detail, the new exit and the choice of parts each have their own clearing event,
 * so one can be reset without naming the others.
 */
export const selectSpareDestroyClear = event('SpareOutStore_Select_Spare_Destroy_Clear')
