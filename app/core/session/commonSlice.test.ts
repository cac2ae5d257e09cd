import { commonSlice } from './commonSlice'

const after = (...actions: { type: string; [field: string]: unknown }[]) =>
  actions.reduce(commonSlice.reducer, commonSlice.reducer(undefined, { type: 'START' }))

test('the hierarchy comes as an answer, or as the data of a customer choice', () => {
  const node = { id: 1 }
  const type = 'LOAD_HIERARCHY_LISTSUCCESS'
  expect(after({ type, response: [node] }).hierachyList).toEqual([node])
  expect(after({ type, data: [node] }).hierachyList).toEqual([node])
})

test('a logout keeps the lists and waits for no more answers', () => {
  const state = after(
    { type: 'LOAD_HIERARCHY_LISTSUCCESS', response: [{ id: 1 }] },
    { type: 'LOAD_HIERARCHY_LISTREQUEST' },
    { type: 'GET_ALL_UOM_REQUEST' },
    { type: 'LOGOUT_SUCCESS' },
  )
  expect(state).toMatchObject({
    hierachyList: [{ id: 1 }],
    hierachyListLoading: false,
    allCommodityUomLoading: false,
  })
})

test('the hierarchy of the last customer goes when another is chosen', () => {
  const held = { type: 'LOAD_HIERARCHY_LISTSUCCESS', response: [{ id: 1 }] }
  const restored = { type: 'SET_CUSTOMER', data: { Id: 3, RootId: 1, loading: true } }
  const chosen = { type: 'SET_CUSTOMER', data: { Id: 4, loading: true } }
  expect(after(held, restored).hierachyList).toEqual([{ id: 1 }])
  expect(after(held, restored, chosen).hierachyList).toEqual([])
})

test('an answer about the last customer does not show under the next', () => {
  const type = 'LOAD_HIERARCHY_LISTSUCCESS'
  const answerFor = (customerId: number) => ({ type, body: { customerId }, response: [{ id: 1 }] })
  const chosen = { type: 'SET_CUSTOMER', data: { Id: 4, loading: true } }
  expect(after(chosen, answerFor(3)).hierachyList).toEqual([])
  expect(after(chosen, answerFor(4)).hierachyList).toEqual([{ id: 1 }])
})
