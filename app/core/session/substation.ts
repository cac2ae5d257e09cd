import type { Id } from '@/app/core/common/id'
import { isRecord, parseJson } from '@/app/core/common/json'
import { event } from '@/app/core/common/requests'
import type { Thunk } from '@/app/core/common/store'
import { secureStore } from './secureStore'
import { userIdOf, type UserRecord } from './userRecord'

/** Where the user works: new bills belong to it. */
export type Substation = { readonly id: Id; readonly name: string }

const KEY = 'substation'

export const substationLoaded = event<Substation | null>('LOAD_SUBSTATION')
export const substationSet = event<Substation>('SET_SUBSTATION')

/** Another user, or the same one for another customer, works somewhere else. */
function ownerIn(state: unknown): string {
  const { user } = (state as { readonly user: { readonly user: UserRecord | null } }).user
  return `${userIdOf(user)} ${user?.CustomerId}`
}

/** Brings back the substation that was chosen last. */
export const loadSubStation = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const stored = parseJson((await secureStore.getItem(KEY)) ?? '')
  const isOwn = isRecord(stored) && stored.owner === ownerIn(getState())
  dispatch(substationLoaded(isOwn ? (stored.substation as Substation) : null))
}

export const setSubstation =
  (data: Substation): Thunk =>
  (dispatch, getState) => {
    const stored = { owner: ownerIn(getState()), substation: data }
    void secureStore.setItem(KEY, JSON.stringify(stored))
    dispatch(substationSet(data))
  }
