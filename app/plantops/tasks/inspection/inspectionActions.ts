import { sameId, type Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import { holds } from '@/app/core/net/holds'
import { defaultFetch } from '@/app/core/net/networkClient'
import { typesOf } from '../../common/requestTypes'
import { today } from '../../common/timeText'
import type {
  InspectionSection,
  ItemResultRecord,
  TaskGroupRecord,
  TaskInfoGroup,
} from './inspectionRecords'

const LEDGER = '/kiba-bff/bff/ledger/rest'
const TASK = `${LEDGER}/inspectionTask`

/** To do, planned for today. */
export const newListInput = () => ({
  pageNum: 1,
  pageSize: 20,
  isAllSystem: 1,
  executeStatus: ['3'],
  departmentCodes: [] as Id[],
  systemCodes: [] as Id[],
  codeOrName: '',
  qrCode: '',
  planBeginDate: today(),
  planEndDate: today(),
})
export type InspectionListInput = ReturnType<typeof newListInput>

export const newSaveTaskInput = () => ({
  taskId: '' as Id,
  operatorId: '' as Id,
  executeTime: '',
  remark: '',
  summary: '',
  isNormally: undefined as boolean | undefined,
})
export type SaveTaskInput = ReturnType<typeof newSaveTaskInput>

export type InspectSheet = { readonly visible: boolean; readonly data: unknown }
export type NFCSheet = { readonly visible: boolean }

export const loadInspectionList = loads(
  typesOf('Inspection_List', 'Failure'),
  (body: InspectionListInput) => ({
    url: `${LEDGER}/mobile/patrol/getInspectionTaskList`,
    body,
  }),
)
export const loadInspectDetail = loads(typesOf('Inspection_Detail'), (body: unknown) => ({
  url: `${TASK}/getTaskBasicInfo`,
  body,
}))
export const loadInspectRange = loads(typesOf('Inspection_Range'), (body: unknown) => ({
  url: `${TASK}/getDeviceDetailByID`,
  body,
}))

const itemsRequest = (taskId: Id | undefined) => ({
  url: `${TASK}/getInspectionTaskNormalById`,
  body: { taskId },
})
/** Their results are entered on the screen: a second answer would drop them. */
export const loadInspectionTask = loadsFresh(typesOf('Inspection_Task'), itemsRequest)

type MeterQuery = {
  readonly deviceId: Id | null | undefined
  readonly abbreviationList: readonly string[]
  readonly tagIdList: readonly Id[]
}
export const autoCaoBiao = loadsFresh(
  typesOf('Inspection_Detail_Auto_ChaoBiao'),
  (body: MeterQuery) => ({
    url: `${LEDGER}/equipment/queryDataPointByAbbreviationList`,
    body,
  }),
)

const isMeterGroup = ({ type }: TaskGroupRecord) => type === '抄表类'
const TYPED_NUMBER = 2

/** Whether the service holds results whose answer got lost. */
const lookFor = (results: readonly ItemResultRecord[]) => async () => {
  const request = { ...itemsRequest(results[0]?.taskId), verb: 'post' } as const
  const groups = await defaultFetch<readonly TaskGroupRecord[] | null>(request)
  const items = (groups ?? []).flatMap(group =>
    (group.projectItems ?? []).map(item => ({ ...item, isRead: isMeterGroup(group) })),
  )
  const isHeld = ({ id, executeResult }: ItemResultRecord) =>
    items.some(
      ({ isRead, contentType, ...item }) =>
        sameId(item.id, id) &&
        holds(item.inspectResult, executeResult, {}, isRead || contentType === TYPED_NUMBER),
    )
  return results.every(isHeld) || undefined
}
export const taskUpdateProject = writes(
  typesOf('Inspection_Detail_Update_Project'),
  (body: readonly ItemResultRecord[]) => ({
    url: `${TASK}/updateProject`,
    body,
    // Without the time of the tap, which differs between two tries.
    work: JSON.stringify(body.map(({ id, executeResult }) => [id, executeResult])),
    find: lookFor(body),
  }),
)
export const inspectionDetailSaveTask = writes(
  typesOf('Inspection_Detail_Save_Task'),
  (body: unknown) => ({ url: `${TASK}/saveTaskData`, body }),
)

export const saveInspectionInput = event<InspectionListInput>('Inspection_List_Input_Save')
export const saveInspectionSearchText = event<string>('Inspection_Search_Text_Save')
export const inspectDatePickerVisible = event<boolean>('Inspection_DatePicker_Visible')
export const inspectListDestroyClear = event('InspectList_Destroy_Clear')

export const saveInspectionTaskInfo = event<readonly TaskInfoGroup[]>('Inspection_Task_Info_Save')
export const inspectionTaskDestroyClear = event('Inspection_Task_Destroy_Clear')

export const saveInspectionDetailInfo = event<readonly InspectionSection[]>(
  'Inspection_Task_Detail_Info_Save',
)
export const saveTaskDetailInput = event<SaveTaskInput>('Inspection_Detail_Save_Task_Input_Save')
export const inspectionDetailInspectSheet = event<InspectSheet>(
  'Inspection_Detail_Inspect_Sheet_Visible',
)
export const inspectionDetailNFCSheet = event<NFCSheet>('Inspection_Detail_NFC_Sheet_Visible')
export const inspectionDetailDestroyClear = event('Inspection_Detail_Destroy_Clear')
