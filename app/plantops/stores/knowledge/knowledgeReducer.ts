/*
 * Keeps three slices of knowledge state: the entries by type, the entry that is shown, and a
 * search. The list and the search share their paging, field names and start values but answer to
 * separate actions, so searching leaves the list as it was. Their page follows the request first
 * and the answer afterwards.
 */
import { listOf, payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf } from '@/app/core/common/reducerOf'
import { combineSlices } from '@/app/core/common/slices'
import { BY_PAGE_NUM, pages, type Paging, type WithPages } from '../../common/paging'
import { reducerFrom } from '../../common/reducerFrom'
import * as actions from './knowledgeActions'

/** The answer says which page it is; until it comes, the question does. */
const BY_ANSWER: Paging = {
  ...BY_PAGE_NUM,
  // With page 3 asked for, the page is 3 while `response` is undefined; after that it is the
  // `pageNum` of the answer, or undefined if the payload is null.
  pageOf: action =>
    action.response === undefined
      ? action.page
      : payloadOf<{ readonly pageNum?: unknown } | null>(action)?.pageNum,
}
/**
 * One mapping serves both the list and the search, because both states are built on `Entries`; a
 * field renamed there must be renamed here.
 */
const FIELDS = { rows: 'results', page: 'page', loading: 'loading' } as const

type Entries = WithPages & {
  readonly loading: boolean
  readonly page: number
  readonly results: readonly unknown[]
  readonly listInput: actions.KnowledgeQuery
}
const noEntries = (): Entries => ({
  loading: false,
  page: 1,
  results: [],
  listInput: actions.newListQuery(),
})

/**
 * `knowledgeType` is what the service answered, `typesData` what an event saved. They are kept
 * apart, so a new answer doesn't overwrite the saved data.
 */
type KnowledgeList = Entries & {
  readonly knowledgeType: readonly unknown[]
  readonly typesData: readonly unknown[]
}
const emptyList = (): KnowledgeList => ({ ...noEntries(), knowledgeType: [], typesData: [] })

/**
 * Clearing drops everything, the types included, so both the types and the entries have to be
 * loaded again.
 */
const list = reducerFrom<KnowledgeList>(emptyList, on => [
  on(actions.loadKnowledgeTypeList.answered, (state, action) => ({
    ...state,
    knowledgeType: listOf(action),
  })),
  on(actions.knowledgeTypeSave, (state, { data }) => ({ ...state, typesData: data })),
  ...pages(on, actions.loadKnowledgeList, FIELDS, BY_ANSWER),
  on(actions.knowledgeInputSave, (state, { data }) => ({ ...state, listInput: data })),
  on(actions.knowledgeListDestroyClear, emptyList),
])

type Shown = { readonly detailDataInfo: unknown }

/**
 * The handler replaces the whole state without spreading the former one, which works only while
 * there is a single field. No event clears it: the last entry stays until another is saved.
 */
const shown = reducerOf<Shown>({ detailDataInfo: [] }, on => [
  on(actions.saveKnowledgeDetailDataInfo, (_, { data }) => ({ detailDataInfo: data })),
])

/**
 * `keywords` is stored apart from `titleKeywords` in `listInput`; saving one doesn't change the
 * other.
 */
type Search = Entries & { readonly keywords: string }
const emptySearch = (): Search => ({ ...noEntries(), keywords: '' })

const search = reducerFrom<Search>(emptySearch, on => [
  ...pages(on, actions.loadKnowledgeSearchResultList, FIELDS, BY_ANSWER),
  on(actions.knowledgeSearchResultInputSave, (state, { data }) => ({ ...state, listInput: data })),
  on(actions.knowledgeSearchKeywords, (state, { data }) => ({ ...state, keywords: data })),
  on(actions.knowledgeSearchDestroyClear, emptySearch),
])

/** What is known at the plant: the entries by type, the one that is shown, and a search. */
export const selectKnowledge = joinStore(
  'knowledge',
  combineSlices({
    knowledgeList: { reducer: list },
    knowledgeDetail: { reducer: shown },
    KnowledgeSearchResult: { reducer: search },
  }),
)
