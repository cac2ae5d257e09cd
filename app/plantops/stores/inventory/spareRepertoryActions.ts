/*
 * Builds the requests and events for stock counts: a paged list, one count in detail, and the
 * writes that start it, save a draft and submit it. Each write carries a `find` made by `lookFor`,
 * which asks for the detail again and tests whether the change already shows in it. Loading and
 * checking share `detailOf`, so both read the same address with the same body.
 */
import { sameId, type Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import { holds } from '@/app/core/net/holds'
import { defaultFetch } from '@/app/core/net/networkClient'
import type { InventoryStatus } from '../../common/plantOpsEnums'
import { typesOf } from '../../common/requestTypes'
import { today } from '../../common/timeText'
import type { Inventory, InventoryResults, InventorySection } from './spareRepertoryDetailData'

const LEDGER = '/kiba-bff/bff/ledger/rest'
const INVENTORY = `${LEDGER}/inventoryManagement`

/**
 * A function and not a constant, because the dates must be those of the day it is called. The
 * range spans one whole day, from 00:00:00 to 23:59:59.
 */
export const newListInput = () => ({
  pageNo: 1,
  pageSize: 20,
  classroomIds: [] as readonly Id[],
  ownerShipSystemIds: [] as readonly Id[],
  status: ['NOT_STARTED'],
  qrCode: '',
  inventoryName: '',
  isAllSystem: 1,
  startTime: `${today()} 00:00:00`,
  endTime: `${today()} 23:59:59`,
})
export type InventoryListInput = ReturnType<typeof newListInput>

export const loadSpareRepertoryList = loads(
  typesOf('SpareRepertory_Load_List'),
  (body: InventoryListInput) => ({
    url: `${LEDGER}/mobile/inventoryManagement/queryInventoryList`,
    body,
  }),
)

type Named = { readonly inventoryId: Id }
const detailOf = (body: Named) => ({ url: `${INVENTORY}/detail`, body })

/** Its quantities are edited: a remembered count would bring the former ones back. */
export const loadSpareRepertoryDetail = loadsFresh(typesOf('SpareRepertory_Detail_Load'), detailOf)

/**
 * Quantities leave the form as text, such as '5', while the service may give them as numbers, so
 * this field is named to `holds` as a number.
 */
const COUNTED = { numbers: ['inventoryResults'] }

/** Whether the service holds a change whose answer got lost. */
const lookFor =
  ({ inventoryId }: Named, isDone: (inventory: Inventory) => boolean) =>
  async () => {
    // This goes straight to the network client and not through `loadSpareRepertoryDetail`, whose
    // answer would replace the stored detail.
    const request = { ...detailOf({ inventoryId }), verb: 'post' } as const
    const inventory = await defaultFetch<Inventory | null>(request)
    // An absent count and a change that isn't there both end as undefined; otherwise the whole
    // count is handed back.
    return inventory && isDone(inventory) ? inventory : undefined
  }

export const startExecute = writes(
  typesOf('SpareRepertory_Detail_Start_Execute'),
  (body: Named) => ({
    url: `${INVENTORY}/execute`,
    body,
    find: lookFor(body, ({ executionStatus }) => executionStatus !== 'NOT_STARTED'),
  }),
)
/**
 * A draft counts as saved only if every part sent is matched, by id, in the count read back; one
 * missing part or differing quantity is enough to deny it.
 */
export const saveDraft = writes(
  typesOf('SpareRepertory_Detail_SaveDraft'),
  (body: InventoryResults) => ({
    url: `${INVENTORY}/saveDraft`,
    body,
    find: lookFor(body, ({ list }) =>
      body.list.every(part =>
        holds(
          list?.find(({ id }) => sameId(id, part.id)),
          part,
          COUNTED,
        ),
      ),
    ),
  }),
)
export const inventorySubmit = writes(
  typesOf('SpareRepertory_Detail_Inventory_Submit'),
  (body: InventoryResults) => ({
    url: `${INVENTORY}/submit`,
    body,
    find: lookFor(body, ({ executionStatus }) => executionStatus === 'FINISHED'),
  }),
)

export const saveSpareRepertoryListInput = event<InventoryListInput>(
  'SpareRepertory_List_Input_Save',
)
export const spareRepertorySaveSearchText = event<string>('SpareRepertory_List_Save_Search_Text')
export const saveDatePickerVisible = event<boolean>('SpareRepertory_List_DatePicker_Visible')
export const spareRepertoryListDestroyClear = event('SpareRepertory_List_Destroy_Clear')

export const spareRepertoryDetailInfoDataSave = event<readonly InventorySection[]>(
  'SpareRepertory_Detail_ViewData_Save',
)
export const updateInventoryStatus = event<InventoryStatus>('SpareRepertory_Detail_inventoryStatus')
export const saveInventoryIndex = event<number>('SpareRepertory_Detail_InventoryIndex_Save')
export const spareRepertoryDetailDestroyClear = event('SpareRepertory_Detail_Destroy_Clear')
