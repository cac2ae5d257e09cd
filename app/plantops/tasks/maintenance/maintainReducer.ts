/*
 * Holds the state of maintenance tasks in two slices, joined to the store under 'maintain': one
 * for the list with its search, page and sheets, one for the task that is open. The handlers
 * written here copy the state and replace single fields. Loads of the detail pass through
 * `lastAnswerOnly`, while the progress of its two writes is followed into status fields. Each
 * slice has its own clearing event, and neither handler resets the whole slice.
 */
import { payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices, lastAnswerOnly, type Asked } from '@/app/core/common/slices'
import type { NumberedCard } from '../../common/exitCards'
import { pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import {
  InitialTaskInput,
  InitialUpdateInput,
  loadMaintainBasicMsg,
  loadMaintainTaskList,
  loadMaintainTasks,
  maintainActionSheet,
  maintainDatePickerVisible,
  maintainDestroyClear,
  maintainListDestroyClear,
  maintainNFCSheet,
  maintainSaveTaskData,
  maintainTasksUpdate,
  newListInput,
  saveMaintainBasicMsg,
  saveMaintainInput,
  saveMaintainSearchText,
  saveMaintainTaskDataInput,
  saveReceivingTools,
  saveSparePartsReplacement,
  saveTaskUpdateInput,
  updateMaintainTask,
  type MaintainListInput,
  type Sheet,
  type TaskInput,
  type UpdateInput,
} from './maintainActions'
import { InitialBasicMsg, type MaintainSection } from './maintainDetailData'

export { InitialTaskInput, InitialUpdateInput } from './maintainActions'

type MaintainList = WithPages & {
  readonly maintainTasks: readonly unknown[]
  readonly loading: boolean
  readonly page: number
  readonly maintainInput: MaintainListInput
  readonly searchText: string
  readonly datePickerVisible: boolean
  readonly actionSheet: Sheet
  readonly NFCSheet: Sheet
}

/**
 * What `maintainListDestroyClear` resets, and also part of the starting state. The date picker and
 * the two sheets are left out, so clearing keeps them as they are. As a function it calls
 * `newListInput` anew each time instead of sharing one input.
 */
const cleared = () => ({
  maintainTasks: [],
  loading: false,
  page: 1,
  maintainInput: newListInput(),
  searchText: '',
})
/**
 * Makes a new object on each call, so the two sheets do not share one `data`.
 */
const closedSheet = (): Sheet => ({ visible: false, data: {} })

/**
 * The rows have two sources: `pages` takes them from `loadMaintainTaskList`, and
 * `maintainTasksUpdate` puts a whole new array in their place. `pages` is told the field names as
 * texts, so renaming one of those fields means changing them here too.
 */
const list = reducerFrom<MaintainList>(
  () => ({
    ...cleared(),
    datePickerVisible: false,
    actionSheet: closedSheet(),
    NFCSheet: closedSheet(),
  }),
  on => [
    ...pages(on, loadMaintainTaskList, { rows: 'maintainTasks', page: 'page', loading: 'loading' }),
    on(saveMaintainInput, (state, { data }) => ({ ...state, maintainInput: data })),
    on(maintainTasksUpdate, (state, { data }) => ({ ...state, maintainTasks: data })),
    on(saveMaintainSearchText, (state, { data }) => ({ ...state, searchText: data })),
    on(maintainDatePickerVisible, (state, { data }) => ({ ...state, datePickerVisible: data })),
    on(maintainActionSheet, (state, { data }) => ({ ...state, actionSheet: data })),
    on(maintainNFCSheet, (state, { data }) => ({ ...state, NFCSheet: data })),
    on(maintainListDestroyClear, state => ({ ...state, ...cleared() })),
  ],
)

/** The cards of the task before stay until others are saved. */
type Cards = {
  readonly sparePartsReplacementData: readonly NumberedCard[]
  readonly receivingToolsData: readonly NumberedCard[]
}
/**
 * The part of the detail that `maintainDestroyClear` resets through `emptyTask`. A field added
 * here is cleared with the task, while one added to `Cards` outlives it.
 */
type Task = {
  readonly responseBasic: unknown
  readonly responseTask: unknown
  readonly basicMsgData: readonly MaintainSection[]
  readonly updateTaskInput: UpdateInput
  readonly updateTaskStatus: RequestState
  readonly saveTaskInput: TaskInput
  readonly saveTaskDataStatus: RequestState
}
type MaintainDetail = Cards & Task & { readonly asked?: Asked }

/**
 * `responseBasic` starts as an empty object, which can be read for fields at once; `responseTask`
 * starts undefined and has to be checked first. Both statuses go back to 'initial', so a finished
 * write of one task is not taken for a write of the next.
 */
const emptyTask = (): Task => ({
  responseBasic: {},
  responseTask: undefined,
  basicMsgData: InitialBasicMsg(),
  updateTaskInput: InitialUpdateInput(),
  updateTaskStatus: 'initial',
  saveTaskInput: InitialTaskInput(),
  saveTaskDataStatus: 'initial',
})

/**
 * Answers are stored as they come and do not touch the form: `basicMsgData` changes by
 * `saveMaintainBasicMsg` or by clearing. Whoever loads a task has to build the sections from the
 * answer and send them in with that event.
 */
const detail = reducerFrom<MaintainDetail>(
  () => ({ ...emptyTask(), sparePartsReplacementData: [], receivingToolsData: [] }),
  (on, follow) => [
    on(loadMaintainBasicMsg.answered, (state, action) => ({
      ...state,
      responseBasic: payloadOf(action),
    })),
    on(loadMaintainTasks.answered, (state, action) => ({
      ...state,
      responseTask: payloadOf(action),
    })),
    on(saveMaintainBasicMsg, (state, { data }) => ({ ...state, basicMsgData: data })),
    on(saveSparePartsReplacement, (state, { data }) => ({
      ...state,
      sparePartsReplacementData: data,
    })),
    on(saveReceivingTools, (state, { data }) => ({ ...state, receivingToolsData: data })),
    on(saveTaskUpdateInput, (state, { data }) => ({ ...state, updateTaskInput: data })),
    follow(updateMaintainTask, 'updateTaskStatus', STEPS),
    on(saveMaintainTaskDataInput, (state, { data }) => ({ ...state, saveTaskInput: data })),
    follow(maintainSaveTaskData, 'saveTaskDataStatus', STEPS),
    on(maintainDestroyClear, state => ({ ...state, ...emptyTask() })),
  ],
)

/** Maintenance tasks: their list, and the one that is open. */
export const selectMaintain = joinStore(
  'maintain',
  combineSlices({
    MaintainListReducer: { reducer: list },
    MaintainDetailReducer: {
      reducer: lastAnswerOnly(
        [loadMaintainBasicMsg, loadMaintainTasks],
        detail,
        maintainDestroyClear,
      ),
    },
  }),
)
