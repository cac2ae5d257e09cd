/*
 * Builds the requests for knowledge entries and their types, and the events that keep filters,
 * keywords and the shown entry. The list and the search ask the same address through `entries` and
 * differ in their action types and in what they send for every type. The paged requests also carry
 * their page beside the address, for the reducer to read.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'

const SERVICE = '/mrel-certificate/admin'

/**
 * Null stands for no chosen type; `entries` replaces it before the address is built. The cast lets
 * an id be stored there later.
 */
export const newListQuery = () => ({
  page: 1,
  pagesize: 20,
  search_EQ_delFlag: false,
  search_EQ_typeChildId: null as Id | null,
  titleKeywords: '',
})
export type KnowledgeQuery = ReturnType<typeof newListQuery>

/** `anyType` is what the service takes for entries of every type. */
function entries({ page, ...query }: KnowledgeQuery, anyType: string) {
  const values = {
    page,
    pagesize: query.pagesize,
    search_EQ_delFlag: query.search_EQ_delFlag,
    search_EQ_typeChildId: query.search_EQ_typeChildId ?? anyType,
    titleKeywords: query.titleKeywords,
  }
  // Encoding keeps a typed title from breaking the query: 'a&b' is sent as 'a%26b' and not read as
  // a second parameter.
  const pairs = Object.entries(values).map(
    ([name, value]) => `${name}=${encodeURIComponent(value)}`,
  )
  // The page is in the address already, but is given again as a field because the reducer takes it
  // from the action while there is no answer.
  return { url: `${SERVICE}/knowl/queryKnowlList?${pairs.join('&')}`, page }
}

export const loadKnowledgeTypeList = loads(typesOf('Knowledge_Type_List'), () => ({
  url: `${SERVICE}/knowlType/queryKnowlTypeList`,
}))
export const loadKnowledgeList = loads(typesOf('Knowledge_List'), (query: KnowledgeQuery) =>
  entries(query, 'null'),
)
export const loadKnowledgeSearchResultList = loads(
  typesOf('Knowledge_Search_Result'),
  (query: KnowledgeQuery) => entries(query, ''),
)

export const knowledgeTypeSave = event<readonly unknown[]>('Knowledge_Type_Data_Save')
export const knowledgeInputSave = event<KnowledgeQuery>('Knowledge_List_Input_Save')
export const knowledgeListDestroyClear = event('Knowledge_List_Destroy_Clear')
export const knowledgeSearchResultInputSave = event<KnowledgeQuery>(
  'Knowledge_Search_Result_Input_Save',
)
export const knowledgeSearchKeywords = event<string>('Knowledge_Search_Result_Keywords')
export const knowledgeSearchDestroyClear = event('Knowledge_Search_Result_Destroy_Clear')
/**
 * No request here loads a single entry; its data is handed over whole by this event.
 */
export const saveKnowledgeDetailDataInfo = event<unknown>('Knowledge_Detail_Data_Info_Save')
