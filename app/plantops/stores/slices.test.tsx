/*
 * Runs request actions against a store and checks what the slices hold afterwards. Each test opens
 * its own store, announces a request with ask and gives its result with answer, so the order of
 * questions and answers is in the test's hands. Covered are answers that come late, answers after
 * a screen was cleared, and how the figures of a board are filed.
 */
import { act } from '@testing-library/react-native'
import { renderWithStore } from '@/app/core/testing/renderWithStore'
import { loadBoardOverview, loadDetectorTask, loadFMTask } from './dashboards/workBoardActions'
import { selectWorkBoard } from './dashboards/workBoardReducer'
import {
  loadSpareRepertoryDetail,
  spareRepertoryDetailDestroyClear,
} from './inventory/spareRepertoryActions'
import { selectSpareRepertory } from './inventory/spareRepertoryReducer'
import { loadKnowledgeSearchResultList, newListQuery } from './knowledge/knowledgeActions'
import { selectKnowledge } from './knowledge/knowledgeReducer'

/**
 * The component renders nothing; it is there only to get a store with its helpers.
 */
const open = () => renderWithStore(() => <></>)

test('a search is sent whole, and the results of the one before come too late', () => {
  const { store, ask, answer } = open()
  const search = (titleKeywords: string) =>
    loadKnowledgeSearchResultList({ ...newListQuery(), titleKeywords })
  // The typed "&" and "=" must arrive as %26 and %3D, or "page=2" would become a parameter of its
  // own. The $ makes sure nothing follows the keywords.
  expect(search('泵&page=2').url).toMatch(/typeChildId=&titleKeywords=%E6%B3%B5%26page%3D2$/)

  ask(search('泵'))
  ask(search('泵房'))
  // The later question is answered first; the answer to the earlier one then must not replace its
  // results.
  act(() => answer(search('泵房'), { pageNum: 1, list: ['泵房巡检'] }))
  act(() => answer(search('泵'), { pageNum: 1, list: ['换泵', '泵房巡检'] }))
  expect(selectKnowledge(store.getState()).KnowledgeSearchResult.results).toEqual(['泵房巡检'])
})

test('the count of a closed screen does not come into the next one', () => {
  const { store, ask, answer } = open()
  const load = loadSpareRepertoryDetail({ inventoryId: 1 })
  ask(load)
  // Clears the slice while the question is still open, so the answer that follows must be dropped.
  act(() => void store.dispatch(spareRepertoryDetailDestroyClear()))
  act(() => answer(load, { inventoryName: '三月盘点' }))
  const held = () => selectSpareRepertory(store.getState()).spareRepertoryDetailReducer
  expect(held().spareRepertoryDetail).toEqual({})
  // The very same request is asked again and its answer now counts, so dropping one answer doesn't
  // block the request for good.
  ask(load)
  act(() => answer(load, { inventoryName: '三月盘点' }))
  expect(held().spareRepertoryDetail).toEqual({ inventoryName: '三月盘点' })
})

test('a board takes null for no figures, and files the months by their question', () => {
  const { store, ask, answer } = open()
  // Pairs each request with its answer. The null must end up as an empty list, and the two
  // loadFMTask calls differ only in their type, which decides between the current and the last
  // month.
  const calls = [
    [loadDetectorTask(), null],
    [loadFMTask(), 'this month'],
    [loadFMTask({ type: 2 }), 'last month'],
    [loadBoardOverview('A&b'), 'devices'],
  ] as const
  for (const [call, figures] of calls) {
    ask(call)
    act(() => answer(call, figures))
  }
  // One answer for the overview is expected in four of the slices.
  const overview = { overViewInfo: 'devices' }
  expect(selectWorkBoard(store.getState())).toMatchObject({
    qhReducer: { detectorTask: [], refreshRate: 5, ...overview },
    skReducer: overview,
    dkReducer: overview,
    jxkReducer: overview,
    cwReducer: { currentMonthTask: 'this month', lastMonthTask: 'last month' },
  })
})
