/*
 * Keeps the tools and spare parts that a task has, next to the lists from which more can be
 * chosen. Loading the items of the task replaces toolItems or sparePartItems, while the paged
 * loads fill the two lists of choices. Adding and removing only move a status field, so the items
 * show a change after they have been loaded again. Each clear event resets one choice and leaves
 * the items of the task alone.
 */
import { listIn, payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { BY_PAGE_ITEM, pages, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import { STEPS, type RequestState } from '../../common/requestTypes'
import {
  addSparePartItem,
  addToolUseItem,
  getWarehouseExitList,
  loadChangeSparePart,
  loadToolItems,
  loadToolList,
  newSpareListInput,
  newToolListInput,
  removeSparePartItem,
  removeToolUseItem,
  saveSpareListInput,
  saveToolListInput,
  sparePartDestroyClear,
  toolDestroyClear,
  updateSpareList,
  updateToolList,
  type SpareListInput,
  type ToolListInput,
} from './spareToolsActions'

type List = readonly unknown[]

/** The tools to choose from. */
type ToolChoice = {
  readonly toolLoading: boolean
  readonly toolPage: number
  readonly toolListInput: ToolListInput
  readonly toolList: List
  /**
   * Adding and removing have a status each, so the outcome of one does not overwrite that of the
   * other.
   */
  readonly addToolRequestStatus: RequestState
  readonly removeToolRequestStatus: RequestState
}
/** The warehouse exits to choose from. */
type SpareChoice = {
  readonly spareListInput: SpareListInput
  readonly sparePage: number
  readonly sparePartList: List
  readonly addSparePartRequestStatus: RequestState
  readonly removeSparePartRequestStatus: RequestState
}
type SpareTools = WithPages &
  ToolChoice &
  SpareChoice & {
    /** What the task has: it outlives the choices. */
    readonly toolItems: List
    /**
     * Taken from the field list of its answer, while toolItems comes from the field data.
     */
    readonly sparePartItems: List
    /**
     * Belongs to the paged load of warehouse exits, yet stands outside SpareChoice: clearing the
     * spare parts leaves it as it is, while toolLoading is reset with the tools.
     */
    readonly spareLoading: boolean
  }

/**
 * Used for the first state and again by toolDestroyClear. Whatever is added here is lost on that
 * clear, so nothing that belongs to the task itself may go in.
 */
const noTools = (): ToolChoice => ({
  toolLoading: false,
  toolPage: 1,
  toolListInput: newToolListInput(),
  toolList: [],
  addToolRequestStatus: 'initial',
  removeToolRequestStatus: 'initial',
})
const noSpares = (): SpareChoice => ({
  spareListInput: newSpareListInput(),
  sparePage: 1,
  sparePartList: [],
  addSparePartRequestStatus: 'initial',
  removeSparePartRequestStatus: 'initial',
})

/**
 * The tool list is paged with BY_PAGE_ITEM because its query holds the page as pageItem.page; the
 * exits have pageNum at the top and use the default of pages. Items and list of tools share an
 * address but not their action types, so their answers land in different fields.
 */
const reducer = reducerFrom<SpareTools>(
  () => ({ ...noTools(), ...noSpares(), toolItems: [], sparePartItems: [], spareLoading: false }),
  (on, follow) => [
    on(loadToolItems.answered, (state, action) => ({
      ...state,
      toolItems: listIn(payloadOf<{ readonly data?: List }>(action), 'data'),
    })),
    ...pages(
      on,
      loadToolList,
      { rows: 'toolList', page: 'toolPage', loading: 'toolLoading' },
      BY_PAGE_ITEM,
    ),
    on(saveToolListInput, (state, { data }) => ({ ...state, toolListInput: data })),
    on(updateToolList, (state, { data }) => ({ ...state, toolList: data })),
    follow(addToolUseItem, 'addToolRequestStatus', STEPS),
    follow(removeToolUseItem, 'removeToolRequestStatus', STEPS),
    on(toolDestroyClear, state => ({ ...state, ...noTools() })),

    on(loadChangeSparePart.answered, (state, action) => ({
      ...state,
      sparePartItems: listIn(payloadOf<{ readonly list?: List }>(action), 'list'),
    })),
    ...pages(on, getWarehouseExitList, {
      rows: 'sparePartList',
      page: 'sparePage',
      loading: 'spareLoading',
    }),
    on(saveSpareListInput, (state, { data }) => ({ ...state, spareListInput: data })),
    on(updateSpareList, (state, { data }) => ({ ...state, sparePartList: data })),
    follow(addSparePartItem, 'addSparePartRequestStatus', STEPS),
    follow(removeSparePartItem, 'removeSparePartRequestStatus', STEPS),
    on(sparePartDestroyClear, state => ({ ...state, ...noSpares() })),
  ],
)

/** The tools lent and the spare parts changed in a maintenance task. */
export const selectSpareTools = joinStore('spareTools', { reducer })
