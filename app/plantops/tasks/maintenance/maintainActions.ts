/*
 * Declares the requests and events of maintenance tasks, together with the starting values of
 * their inputs. Loading and writing requests each pair a set of types with a function that turns
 * the argument into an address and a body, while events carry a payload under a single name. The
 * input types are derived from the functions that create the starting values, so a field added
 * there also becomes part of the request body's type.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads, writes } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'
import { today } from '../../common/timeText'
import type { NumberedCard } from '../../common/exitCards'
import type { MaintainSection } from './maintainDetailData'

const TASK = '/kiba-bff/bff/ledger/rest/maintenanceTask'

/**
 * A function rather than a constant, so each call gives a fresh object and reads the current day.
 * A list opened after midnight thus starts with the new date. Both ends are today, so the first
 * search covers one day and only tasks not yet started.
 */
export const newListInput = () => ({
  pageNum: 1,
  pageSize: 20,
  filter: '',
  status: ['未开始'],
  departmentCodes: [] as readonly Id[],
  systemCodes: [] as readonly Id[],
  customerId: '' as Id,
  operatorId: null as Id | null,
  qrCode: '',
  startTime: today(),
  endTime: today(),
})
/**
 * The casts in the function above matter for this type: without them an empty array or null would
 * give a field that takes no ids.
 */
export type MaintainListInput = ReturnType<typeof newListInput>

/** The result of one item. */
export const InitialUpdateInput = () => ({
  id: '' as Id,
  executeResult: '',
  remark: '',
  executorId: '' as Id,
  executorName: '',
  executorType: 1,
})
export type UpdateInput = ReturnType<typeof InitialUpdateInput>

/** What closes a task. */
export const InitialTaskInput = () => ({
  exceptionSummary: '',
  operationSummary: '',
  taskId: '' as Id,
  userId: '' as Id,
  userName: '',
  isFinished: true,
  executionMethod: 'App执行',
})
export type TaskInput = ReturnType<typeof InitialTaskInput>

/**
 * The data is unknown, so whoever reads a sheet has to narrow it first.
 */
export type Sheet = { readonly visible: boolean; readonly data: unknown }

export const loadMaintainTaskList = loads(
  typesOf('Maintain_Load_Task_List'),
  (body: MaintainListInput) => ({ url: `${TASK}/getMaintenanceTask`, body }),
)
/**
 * The body goes out just as the caller built it, unlike the next request, which takes a bare task
 * id and wraps it.
 */
export const loadMaintainBasicMsg = loads(typesOf('Maintain_Load_Basic_Msg'), (body: unknown) => ({
  url: `${TASK}/getTaskBasicInfo`,
  body,
}))
export const loadMaintainTasks = loads(typesOf('Maintain_Load_Task'), (taskId: Id) => ({
  url: `${TASK}/getMaintenanceTaskNormalById`,
  body: { taskId },
}))
export const updateMaintainTask = writes(
  typesOf('Maintain_Update_Execute'),
  (body: UpdateInput) => ({ url: `${TASK}/updateProject`, body }),
)
export const maintainSaveTaskData = writes(
  typesOf('Maintain_Save_TaskData'),
  (body: TaskInput) => ({
    url: `${TASK}/saveTaskData`,
    body,
  }),
)

export const saveMaintainInput = event<MaintainListInput>('Maintain_List_Input_Save')
export const saveMaintainSearchText = event<string>('Maintain_Search_Text_Save')
export const maintainDatePickerVisible = event<boolean>('Maintain_DatePicker_Visible')
export const maintainActionSheet = event<Sheet>('Maintain_Detail_Action_Sheet_Visible')
export const maintainNFCSheet = event<Sheet>('Maintain_Detail_NFC_Sheet_Visible')
export const maintainTasksUpdate = event<readonly unknown[]>('Maintain_Load_Task_Results_Save')
export const maintainListDestroyClear = event('Maintain_List_Destroy_Clear')

export const saveMaintainBasicMsg = event<readonly MaintainSection[]>('Maintain_Save_Basic_Msg')
export const saveSparePartsReplacement = event<readonly NumberedCard[]>(
  'Maintain_Save_Spare_Parts_Replacement',
)
export const saveReceivingTools = event<readonly NumberedCard[]>('Maintain_Save_Receiving_Tools')
export const saveTaskUpdateInput = event<UpdateInput>('Maintain_Update_Execute_Input_Save')
export const saveMaintainTaskDataInput = event<TaskInput>('Maintain_TaskData_Input_Save')
export const maintainDestroyClear = event('Maintain_Destroy_Clear', () => ({ data: '' }))
