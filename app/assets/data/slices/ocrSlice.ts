import { payloadOf } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { reducerOf } from '@/app/core/common/reducerOf'
import { isKind } from '@/app/core/common/requests'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { loadTextFromImage } from '@/app/assets/data/actions/nodeActions'
import { NO_RIGHT } from '@/app/offline/ticketFailures'

type Ocr = {
  /** What was read on the last nameplate, as JSON text; an empty list when the user may not ask. */
  readonly data: string | readonly never[] | null
  readonly isFetching: boolean
}

const INITIAL: Ocr = { data: null, isFetching: false }
const failures = failureTable({ [NO_RIGHT.code]: { alert: NO_RIGHT.text } })

const reducer = reducerOf(INITIAL, on => [
  // Without this, the same text read twice would look like one answer.
  on(loadTextFromImage.asked, () => ({ data: null, isFetching: true })),
  on(loadTextFromImage.answered, (_, action) => ({
    data: payloadOf<string>(action) ?? null,
    isFetching: false,
  })),
  on(loadTextFromImage.failed, (state, action) => ({
    data: failures.meaningOf(action) ? [] : state.data,
    isFetching: false,
  })),
])

export const ocrData: Slice<Ocr> = {
  reducer: commonReducer(reducer, INITIAL),
  restateError: action =>
    isKind(action, loadTextFromImage.failed) ? failures.restate(action) : action.error,
}
