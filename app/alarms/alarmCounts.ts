import { load, type ApiCallAction, type AppAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { commonReducer, type Slice } from '@/app/core/common/slices'

const COMMUNICATION = '1'
const OPERATION = '2'

/** How many alarms of the type are open for the customer. */
export const loadAlarmCount = (alarmType: '1' | '2', customerId: Id): ApiCallAction =>
  load({
    types: ['ALARM_COUNT_REQUEST', 'ALARM_COUNT_SUCCESS', 'ALARM_COUNT_FAILURE'],
    url: '/bff/zt/rest/alarmCount',
    body: { customerId, alarmType },
  })

export type AlarmListState = {
  readonly ywCount: number
  readonly txCount: number
  /** Whose alarms were asked for last. */
  readonly customerId?: Id
}
const EMPTY: AlarmListState = { ywCount: 0, txCount: 0 }

function reducer(state: AlarmListState = EMPTY, action: AppAction): AlarmListState {
  if (action.type !== 'ALARM_COUNT_REQUEST' && action.type !== 'ALARM_COUNT_SUCCESS') return state
  const { alarmType, customerId } = action.body as { alarmType: string; customerId: Id }
  if (action.type === 'ALARM_COUNT_REQUEST') return { ...state, customerId }
  // A slow answer must not show under the customer chosen since.
  if (customerId !== state.customerId) return state
  const count = Number(action.response) || 0
  if (alarmType === OPERATION) return { ...state, ywCount: count }
  if (alarmType === COMMUNICATION) return { ...state, txCount: count }
  return state
}

export const alarmListSlice: Slice<AlarmListState> = { reducer: commonReducer(reducer, EMPTY) }
