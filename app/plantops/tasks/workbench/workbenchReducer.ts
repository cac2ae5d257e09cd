/*
 * Keeps the recently used modules, the progress of the request that updates them, and the
 * department codes. An answer replaces its field as a whole. A finished update does not touch the
 * modules, so they have to be loaded again to show it.
 */
import { listIn, payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { STEPS, type RequestState } from '../../common/requestTypes'
import {
  getRecentUseModules,
  loadDepartmentCodes,
  updateUseModule,
  workbenchDestroyClear,
} from './workbenchActions'

type Workbench = {
  readonly modules: readonly unknown[]
  readonly updateRequestStatus: RequestState
  /**
   * The payload as it came: after a load it need not be an array.
   */
  readonly departmentCodes: unknown
}

/**
 * One shared object will do, as the handlers copy it and never write into it.
 */
const EMPTY: Workbench = { modules: [], updateRequestStatus: 'initial', departmentCodes: [] }

const reducer = reducerOf(EMPTY, (on, follow) => [
  on(getRecentUseModules.answered, (state, action) => ({
    ...state,
    modules: listIn(payloadOf<{ readonly data?: readonly unknown[] }>(action), 'data'),
  })),
  on(loadDepartmentCodes.answered, (state, action) => ({
    ...state,
    departmentCodes: payloadOf(action),
  })),
  follow(updateUseModule, 'updateRequestStatus', STEPS),
  on(workbenchDestroyClear, () => EMPTY),
])

/** What the user has worked with lately, and the departments that are his. */
export const selectWorkbench = joinStore('workbench', { reducer })
