/*
 * Declares the requests and the plain events of abnormal point checks that the reducer listens to.
 * Loads and writes pair types from `typesOf` with a function that gives address and body, while
 * the events carry one value or none. The search input made here is both part of the list's
 * starting state and the body of its request.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads, writes } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'
import { today } from '../../common/timeText'
import type { AbnormalRecordsParams, AbnormalSection } from './abnormalDetailData'

const LEDGER = '/kiba-bff/bff/ledger/rest'

/**
 * The range covers one day at first, as both ends are `today()`. It is a function so that the date
 * is read when a list starts or is cleared; a constant would keep the day on which the module was
 * loaded.
 */
export const newListInput = () => ({
  filter: '',
  status: ['4'],
  source: null as string | null,
  executorId: null as Id | null,
  startTime: today(),
  endTime: today(),
  pageNum: 1,
  pageSize: 20,
  userId: '' as Id,
  customerId: '' as Id,
  qrCode: '',
})
export type AbnormalListInput = ReturnType<typeof newListInput>

export const loadAbnormalList = loads(
  typesOf('Abnormal_List', 'Failure'),
  (body: AbnormalListInput) => ({ url: `${LEDGER}/mobile/pointCheck/queryPcList`, body }),
)
export const loadAbnormalDetail = loads(typesOf('Abnormal_Detail'), (body: unknown) => ({
  url: `${LEDGER}/pointCheck/getBaseDetail`,
  body,
}))
export const loadAbnormalRecordList = loads(typesOf('Abnormal_Record_list'), (body: unknown) => ({
  url: `${LEDGER}/pointCheck/getPointCheckList`,
  body,
}))
export const saveAbnormalRecordList = writes(
  typesOf('Abnormal_Save_Record_list'),
  (body: AbnormalRecordsParams) => ({ url: `${LEDGER}/pointCheck/savePointCheckList`, body }),
)
export const saveAbnormalTask = writes(typesOf('Abnormal_Save_task'), (body: unknown) => ({
  url: `${LEDGER}/pointCheck/submitPointCheck`,
  body,
}))

export const saveAbnormalListInput = event<AbnormalListInput>('Abnormal_List_Input_Save')
export const saveAbnormalSearchInput = event<string>('Abnormal_List_Search_Save')
export const abnormalListDestroyClear = event('Abnormal_List_Destroy_Clear')

export const saveAbnormalDetailDataInfo = event<readonly AbnormalSection[]>(
  'Abnormal_Detail_Data_Info_Save',
)
export const saveAbnormalTaskResult = event<string>('Abnormal_Detail_Task_Result_Save')
export const abnormalDetailDestroyClear = event('Abnormal_Detail_Destroy_Clear')
