/*
 * Keeps the contacts of many nodes side by side, one entry for each hierarchyId. A request marks
 * its entry as fetching, and the answer or the failure ends that.
 */
import { listOf } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { reducerOf } from '@/app/core/common/reducerOf'
import { commonReducer, type Slice } from '@/app/core/common/slices'
import { loadContacts } from '@/app/assets/data/actions/nodeActions'

type Entry = {
  readonly isFetching: boolean
  /** Who looks after the node. */
  readonly contacts?: readonly unknown[]
}
type Contacts = { readonly data: Readonly<Record<string, Entry>> }

const INITIAL: Contacts = { data: {} }

/**
 * Merges into the entry that is there, so contacts loaded earlier stay while a new request runs
 * and after it fails. An id without an entry gets a new one.
 */
const changed = ({ data }: Contacts, id: Id, entry: Entry): Contacts => ({
  data: { ...data, [id]: { ...data[id], ...entry } },
})

const reducer = reducerOf(INITIAL, on => [
  on(loadContacts.asked, (state, { hierarchyId }) =>
    changed(state, hierarchyId, { isFetching: true }),
  ),
  on(loadContacts.answered, (state, action) =>
    changed(state, action.hierarchyId, { isFetching: false, contacts: listOf(action) }),
  ),
  on(loadContacts.failed, (state, { hierarchyId }) =>
    changed(state, hierarchyId, { isFetching: false }),
  ),
])

/** The administrators of nodes, by the id of the node. */
export const contacts: Slice<Contacts> = { reducer: commonReducer(reducer, INITIAL) }
