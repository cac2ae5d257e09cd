import { listOf, payloadOf, type AppAction } from '@/app/core/common/actions'
import type { Held } from '@/app/core/common/heldRecord'
import { sameId, type Id } from '@/app/core/common/id'
import { isRecord } from '@/app/core/common/json'
import type { Clause, On } from '@/app/core/common/reducerOf'
import { deleteLogbookCircle } from '@/app/assets/data/actions/circuitActions'
import { delLogbookDevice } from '@/app/assets/data/actions/deviceActions'
import {
  changeImage,
  changeImageComplete,
  leaveNode,
  loadAssetLogs,
  type PhotoKind,
} from '@/app/assets/data/actions/nodeActions'
import { delLogbookPanel } from '@/app/assets/data/actions/panelActions'
import { delLogbookRoom } from '@/app/assets/data/actions/roomActions'
import type { NodeDetail } from '@/app/assets/data/infoRows'

/** Changes the record while the slice holds the node that the change is about. */
export function changed<R>(state: Held<R>, id: Id, change: (record: R) => R): Held<R> {
  if (!state.record || !sameId(id, state.id)) return state
  return { ...state, record: change(state.record) }
}

const FORGOTTEN: Held<never> = { status: 'idle' }
const REMOVALS = [delLogbookRoom, delLogbookPanel, delLogbookDevice, deleteLogbookCircle].map(
  ({ answered }) => answered,
)

/** For what is measured, and read anew each time. */
export const forgottenWhenLeft = <R>(on: On<Held<R>>): Clause<Held<R>> =>
  on(leaveNode, (state, { data: id }) => (sameId(id, state.id) ? FORGOTTEN : state))

/** What a node of every kind hears of: another photo, its end, and how many field logs it has. */
export const nodeClauses = <R extends NodeDetail>(
  on: On<Held<R>>,
  kind: PhotoKind,
): readonly Clause<Held<R>>[] => [
  on(changeImage, (state, { hierarchyType, hierarchyId, data: [image] }) =>
    hierarchyType === kind && image
      ? changed(state, hierarchyId, record => ({
          ...record,
          photo: {
            ...record.photo,
            pendingImageUri: image.uri,
            choice: (record.photo.choice ?? 0) + 1,
          },
        }))
      : state,
  ),
  on(changeImageComplete, (state, { hierarchyType, hierarchyId, data: key }) =>
    hierarchyType === kind
      ? changed(state, hierarchyId, record => ({
          ...record,
          photo: { value: key ?? record.photo.value },
        }))
      : state,
  ),
  on(REMOVALS, (state, { body }) => (sameId(body.id, state.id) ? FORGOTTEN : state)),
  on(loadAssetLogs.answered, (state, action) =>
    changed(state, action.hierarchyId, record => ({ ...record, logCount: listOf(action).length })),
  ),
]

/** The environment as the service has stored it; some answers only say that it has. */
export function savedEnvironment<E extends object>(action: AppAction & { readonly body: E }): E {
  const answer = payloadOf(action)
  return isRecord(answer) ? { ...action.body, ...(answer as Partial<E>) } : action.body
}
