/*
 * Defines the requests and events for the tools and spare parts of a maintenance task, with the
 * starting inputs of the two searches. Each request joins the types made from one name with a
 * function that turns a body into an address and that same body; reading goes through loads,
 * changing through writes. The save and update events carry their data straight to the reducer.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads, writes } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'

/**
 * The page lies inside pageItem here, but at the top level in the input for spare parts; the
 * reducer has to page the two lists differently for that reason.
 */
export const newToolListInput = () => ({
  pageItem: { page: 1, pageSize: 20 },
  toolName: null as string | null,
})
/**
 * Derived from the starting values, so the casts there decide what a field may hold: without its
 * cast, toolName could only be null.
 */
export type ToolListInput = ReturnType<typeof newToolListInput>

export const newSpareListInput = () => ({
  classroomIds: [] as readonly Id[],
  ownerShipSystemIds: [] as readonly Id[],
  pageNum: 1,
  pageSize: 20,
  use: '',
  warehouseExitNo: '',
})
export type SpareListInput = ReturnType<typeof newSpareListInput>

/**
 * Takes the path first and the body later, so that each request can fix its body type. That type
 * is for the compiler alone; nothing checks the body at run time.
 */
const to =
  <B>(path: string) =>
  (body: B) => ({ url: `/kiba-bff/bff/ledger/rest/maintenanceTask/${path}`, body })

export const loadToolItems = loads(
  typesOf('SpareTools_Load_Tool_Items'),
  to<unknown>('getMaintenanceToolUseById'),
)
/** The same address as for the items of a task: the body tells them apart. */
export const loadToolList = loads(
  typesOf('SpareTools_Load_Tool_List'),
  to<ToolListInput>('getMaintenanceToolUseById'),
)
export const addToolUseItem = writes(
  typesOf('SpareTools_Load_Add_Tools'),
  to<unknown>('addToolUseItem'),
)
export const removeToolUseItem = writes(
  typesOf('SpareTools_Remove_Tools'),
  to<unknown>('removeToolUseItem'),
)
export const loadChangeSparePart = loads(
  typesOf('SpareTools_Load_ChangeSpare'),
  to<unknown>('getMaintenanceChangeSparePartById'),
)
export const getWarehouseExitList = loads(
  typesOf('SpareTools_Load_Spare_ExitList'),
  to<SpareListInput>('getWarehouseExitList'),
)
export const addSparePartItem = writes(
  typesOf('SpareTools_Add_ChangeSpareItem'),
  to<unknown>('addSparePartItem'),
)
export const removeSparePartItem = writes(
  typesOf('SpareTools_Remove_ChangeSpareItem'),
  to<unknown>('removeSparePartItem'),
)

export const saveToolListInput = event<ToolListInput>('SpareTools_Tool_List_Input_Save')
export const updateToolList = event<readonly unknown[]>('SpareTools_Update_Tool_List')
export const toolDestroyClear = event('SpareTools_Tool_Destroy_Clear')

export const saveSpareListInput = event<SpareListInput>('SpareTools_Spare_ExitList_Input_Save')
export const updateSpareList = event<readonly unknown[]>('SpareTools_Update_Spare_List')
export const sparePartDestroyClear = event('SpareTools_SparePart_Destroy_Clear')
