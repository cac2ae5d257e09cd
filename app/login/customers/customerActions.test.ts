/*
 * Checks how a choice is stored, completed from the hierarchy and dropped when something newer
 * overtakes it. The faked network keeps each request open until a test resolves it, so a test can
 * act between the first store and the completed record.
 */
import { defaultFetch } from '@/app/core/net/networkClient'
import { secureStore } from '@/app/core/session/secureStore'
import { beginSession } from '@/app/core/session/sessionEpoch'
import type { Dispatch } from '@/app/core/common/store'
import { entryPoints, setCustomer } from './customerActions'

jest.mock('@/app/core/net/networkClient', () => ({ defaultFetch: jest.fn() }))

/**
 * Nodes 10 and 12 both have no parent, as 0 counts like a missing one, and the earlier becomes the
 * root. Only node 11 has a privilege.
 */
const NODES = [{ id: 10, parentId: 0 }, { id: 11, parentId: 10, privilege: 1 }, { id: 12 }]

let answers: ((nodes: unknown) => void)[] = []
let dispatched: { type: string; data?: unknown }[] = []
const dispatch = ((action: never) => dispatched.push(action)) as unknown as Dispatch
const choose = (customer: Parameters<typeof setCustomer>[0]) =>
  setCustomer(customer)(dispatch, () => ({}))
/**
 * A timer runs after the waiting promise steps, so the record is stored and the request sent once
 * this resolves.
 */
const turn = () => new Promise(resolve => setTimeout(resolve))

beforeEach(() => {
  answers = []
  dispatched = []
  jest
    .mocked(defaultFetch)
    .mockImplementation(() => new Promise(resolve => answers.push(resolve as never)))
})

test('the root is the first top node, the first node the first that may be opened', () => {
  expect(entryPoints(NODES)).toEqual({ RootId: 10, rootPrivilege: undefined, firstNode: NODES[1] })
  expect(entryPoints([])).toEqual({})
})

test('a chosen row is stored first, and then completed from its hierarchy', async () => {
  const done = choose({ id: 3, name: 'Mill', logo: 'f1', tenantId: 9 })
  await turn()
  const record = { Id: 3, Name: 'Mill', LogoUrl: 'f1', TenantId: 9 }
  expect(await secureStore.getCustomer()).toEqual(record)
  answers[0]!(NODES)
  await done

  const complete = { ...record, RootId: 10, firstNode: NODES[1] }
  expect(dispatched).toEqual([
    { type: 'SET_CUSTOMER', data: { ...record, loading: true } },
    { type: 'LOAD_HIERARCHY_LISTSUCCESS', data: NODES },
    { type: 'SET_CUSTOMER', data: { ...complete, loading: false } },
  ])
  expect(await secureStore.getCustomer()).toEqual(complete)
})

test('the later of two choices stays, whichever hierarchy comes last', async () => {
  const first = choose({ id: 3 })
  // This call raises lastRun before the first has read its record back. The first then stops
  // before its request, so both lines below that answer reach the same one.
  const second = choose({ id: 4 })
  await turn()
  answers.at(-1)!(NODES)
  await second
  answers[0]!(NODES)
  await first
  expect(await secureStore.getCustomerId()).toBe(4)
  expect(dispatched.at(-1)?.data).toMatchObject({ Id: 4, loading: false })
})

test('the customer of a user who logged out does not come back', async () => {
  // With a capital Id this is a stored record, which setCustomer takes as it is and doesn't store
  // at first.
  const done = choose({ Id: 3 })
  await turn()
  beginSession()
  await secureStore.removeCustomerId()
  answers[0]!(NODES)
  await done
  expect(await secureStore.getCustomer()).toBeNull()
  // Only the loading state from before the logout; the late answer adds nothing.
  expect(dispatched).toHaveLength(1)
})

test('a hierarchy that fails to load leaves the customer current', async () => {
  jest.mocked(defaultFetch).mockRejectedValue({ Error: '500' })
  // The error reaches the caller even though the customer stays current.
  await expect(choose({ id: 5 })).rejects.toEqual({ Error: '500' })
  expect(dispatched.at(-1)?.data).toMatchObject({ Id: 5, loading: false, hasFailed: true })
  expect(await secureStore.getCustomerId()).toBe(5)
})
