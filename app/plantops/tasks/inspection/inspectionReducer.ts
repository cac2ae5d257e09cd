import { payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { combineSlices, lastAnswerOnly, type Asked } from '@/app/core/common/slices'
import { pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import {
  autoCaoBiao,
  inspectDatePickerVisible,
  inspectionDetailDestroyClear,
  inspectionDetailInspectSheet,
  inspectionDetailNFCSheet,
  inspectionDetailSaveTask,
  inspectionTaskDestroyClear,
  inspectListDestroyClear,
  loadInspectDetail,
  loadInspectionList,
  loadInspectionTask,
  loadInspectRange,
  newListInput,
  newSaveTaskInput,
  saveInspectionDetailInfo,
  saveInspectionInput,
  saveInspectionSearchText,
  saveInspectionTaskInfo,
  saveTaskDetailInput,
  taskUpdateProject,
  type InspectionListInput,
  type InspectSheet,
  type NFCSheet,
  type SaveTaskInput,
} from './inspectionActions'
import { InitialDetailInfo } from './inspectionDetailData'
import type { InspectionSection, ItemResultRecord, TaskInfoGroup } from './inspectionRecords'

type InspectionList = WithPages & {
  readonly inspectionInput: InspectionListInput
  readonly loading: boolean
  readonly page: number
  readonly results: readonly unknown[]
  readonly searchText: string
  readonly datePickerVisible: boolean
}

const emptyList = (): InspectionList => ({
  inspectionInput: newListInput(),
  loading: false,
  page: 1,
  results: [],
  searchText: '',
  datePickerVisible: false,
})

const list = reducerFrom<InspectionList>(emptyList, on => [
  ...pages(on, loadInspectionList, { rows: 'results', page: 'page', loading: 'loading' }),
  on(saveInspectionInput, (state, { data }) => ({ ...state, inspectionInput: data })),
  on(saveInspectionSearchText, (state, { data }) => ({ ...state, searchText: data })),
  on(inspectDatePickerVisible, (state, { data }) => ({ ...state, datePickerVisible: data })),
  on(inspectListDestroyClear, ({ datePickerVisible }) => ({ ...emptyList(), datePickerVisible })),
])

/** What the screen reads on which results are entered. */
type Entry = {
  /** The answer for the items; no list before it has come. */
  readonly responseTask: unknown
  /** The last request for items, while their screen is open. */
  readonly askedTask?: unknown
  readonly taskInfo: readonly TaskInfoGroup[]
  readonly responseAbbreviation: unknown
  readonly autoCBRequestStatus: RequestState
  readonly updateProjectRequestStatus: RequestState
}
/** What belongs to the form of a whole task. */
type Form = {
  readonly responseDetail: unknown
  readonly responseRange: unknown
  readonly inspectionDetailInfo: readonly InspectionSection[]
  /** The first result of those accepted last. */
  readonly projectTaskInfo: Partial<ItemResultRecord>
  readonly inspectSheet: InspectSheet
  readonly NFCSheet: NFCSheet
  readonly saveTaskInput: SaveTaskInput
  readonly saveTaskRequestStatus: RequestState
}
export type InspectionDetail = Entry & Form & { readonly asked?: Asked }

const emptyEntry = (): Entry => ({
  responseTask: {},
  askedTask: undefined,
  taskInfo: [],
  responseAbbreviation: {},
  autoCBRequestStatus: 'initial',
  updateProjectRequestStatus: 'initial',
})
const emptyForm = (): Form => ({
  responseDetail: {},
  responseRange: {},
  inspectionDetailInfo: InitialDetailInfo(),
  projectTaskInfo: {},
  inspectSheet: { visible: false, data: {} },
  NFCSheet: { visible: false },
  saveTaskInput: newSaveTaskInput(),
  saveTaskRequestStatus: 'initial',
})

const detail = reducerFrom<InspectionDetail>(
  () => ({ ...emptyEntry(), ...emptyForm() }),
  (on, follow) => [
    on(loadInspectionTask.asked, (state, { requestId }) => ({ ...state, askedTask: requestId })),
    on(loadInspectionTask.answered, (state, action) =>
      // The results would go to another task than the one on the screen.
      action.requestId === state.askedTask ? { ...state, responseTask: payloadOf(action) } : state,
    ),
    on(saveInspectionTaskInfo, (state, { data }) => ({ ...state, taskInfo: data })),
    follow(autoCaoBiao, 'autoCBRequestStatus', STEPS),
    on(autoCaoBiao.answered, (state, action) => ({
      ...state,
      responseAbbreviation: payloadOf(action),
    })),
    follow(taskUpdateProject, 'updateProjectRequestStatus', STEPS),
    on(taskUpdateProject.answered, (state, { body }) => ({
      ...state,
      projectTaskInfo: body[0] ?? {},
    })),
    on(inspectionTaskDestroyClear, state => ({ ...state, ...emptyEntry(), responseTask: null })),

    on(loadInspectDetail.answered, (state, action) => ({
      ...state,
      responseDetail: payloadOf(action),
    })),
    on(loadInspectRange.answered, (state, action) => ({
      ...state,
      responseRange: payloadOf(action),
    })),
    on(saveInspectionDetailInfo, (state, { data }) => ({ ...state, inspectionDetailInfo: data })),
    on(saveTaskDetailInput, (state, { data }) => ({ ...state, saveTaskInput: data })),
    on(inspectionDetailInspectSheet, (state, { data }) => ({ ...state, inspectSheet: data })),
    on(inspectionDetailNFCSheet, (state, { data }) => ({ ...state, NFCSheet: data })),
    follow(inspectionDetailSaveTask, 'saveTaskRequestStatus', STEPS),
    on(inspectionDetailDestroyClear, state => ({
      ...state,
      ...emptyForm(),
      responseDetail: null,
      responseRange: null,
    })),
  ],
)

/** Rounds through the plant: their list, the form of one, and the results that are being entered. */
export const selectInspection = joinStore(
  'inspection',
  combineSlices({
    InspectionListReducer: { reducer: list },
    InspectionDetailReducer: {
      reducer: lastAnswerOnly(
        [loadInspectDetail, loadInspectRange],
        detail,
        inspectionDetailDestroyClear,
      ),
    },
  }),
)
