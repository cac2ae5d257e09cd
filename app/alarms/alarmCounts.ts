import { reducerOf } from '@/app/core/common/reducerOf'
import { loads } from '@/app/core/common/requests'
import type { Id } from '@/app/core/common/id'
import { commonReducer, type Slice } from '@/app/core/common/slices'

/** The other type, '1', is of communication. */
const OPERATION = '2'

/** How many alarms of the type are open for the customer. */
export const loadAlarmCount = loads('ALARM_COUNT', (alarmType: '1' | '2', customerId: Id) => ({
  url: '/bff/zt/rest/alarmCount',
  body: { customerId, alarmType },
}))

export type AlarmListState = {
  readonly ywCount: number
  readonly txCount: number
  /** Whose alarms were asked for last. */
  readonly customerId?: Id
}
const EMPTY: AlarmListState = { ywCount: 0, txCount: 0 }

const reducer = reducerOf(EMPTY, on => [
  on(loadAlarmCount.asked, (state, { body: { customerId } }) => ({ ...state, customerId })),
  on(loadAlarmCount.answered, (state, { body: { alarmType, customerId }, response }) => {
    // A slow answer must not show under the customer chosen since.
    if (customerId !== state.customerId) return state
    const count = Number(response) || 0
    return alarmType === OPERATION ? { ...state, ywCount: count } : { ...state, txCount: count }
  }),
])

export const alarmListSlice: Slice<AlarmListState> = { reducer: commonReducer(reducer, EMPTY) }
