import type { Id } from '@/app/core/common/id'
import { event, loads, loadsFresh, writes } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'

const TASK = '/zizu/api/gas/decanting/task'

export const newSearch = () => ({
  pageItem: { page: 1, pageSize: 20, order: [{ field: 'planChangeTime', order: 'ASC' }] },
  deviceName: '',
  qrCode: '',
  status: 'FORE_BLOW',
})
export type AirBottleListInput = ReturnType<typeof newSearch>

/** Somebody of the organisation, who can be chosen. */
export type OrgUser = { readonly userId: Id; readonly realName: string }

const failing = (name: string) => typesOf(name, 'Failure')

export const loadAirBottleList = loads(failing('Air_Bottle_List'), (body: AirBottleListInput) => ({
  url: `${TASK}/search`,
  body,
}))
export const loadAirBottleDetail = loads(failing('Air_Bottle_Detail'), (id: Id) => ({
  url: `${TASK}/detail/${encodeURIComponent(id)}`,
}))
export const loadUsers = loads(failing('Air_Bottle_Users'), () => ({
  url: '/zizu/api/mobile/user/QH/getOrgUsers',
}))

const edit = (name: string, path: string) =>
  writes(failing(name), (body: unknown) => ({ url: `${TASK}/${path}`, body }))

// Three of these paths begin with "redact", three with "redac".
export const redactWaitBlow = edit('Air_Bottle_Wait_Blow_Edit', 'redactWaitBlow')
export const redactBlowing = edit('Air_Bottle_Blowing_Edit', 'redactBlow')
export const redactWaitChange = edit('Air_Bottle_Wait_Change_Edit', 'redactWaitChange')
export const redactChanging = edit('Air_Bottle_Changing_Edit', 'redacChange')
export const redactWaitStandby = edit('Air_Bottle_WaitStandby_Edit', 'redacWaitStandby')
export const redactStandby = edit('Air_Bottle_Standby_Edit', 'redacStandby')

/** Whether a tag fits is asked anew each time: an old answer would let a wrong bottle pass. */
const checkTag = (name: string, path: string) =>
  loadsFresh(failing(name), (first: Id, second: Id) => ({
    url: `${TASK}/tag/check/${path}${encodeURIComponent(first)}/${encodeURIComponent(second)}`,
  }))

export const loadAirBottleCurrentState = checkTag('Air_Bottle_Blowing_GetState', '')
export const loadInStandByBottleState = checkTag('Air_Bottle_In_Standby_GetState', 'dj/')

export const saveAirBottleListInput = event<AirBottleListInput>('Air_Bottle_List_Input_Save')
export const saveScanResult = event<string>('Air_Bottle_Scan_Value_Save')
export const saveSearchResult = event<string>('Air_Bottle_Search_Value_Save')
export const updateAirBottleCurrentState = event<unknown>('Air_Bottle_Blowing_Change_GetState')
export const updateInStandByBottleState = event<unknown>('Air_Bottle_In_Standby_Change_GetState')
export const airBottleDetailLoadingStatus = event<unknown>(
  'Air_Bottle_Detail_Loading_Status_Update',
)
export const airBottleDestroyClear = event('Air_Bottle_Destroy_Clear')
export const cleaAirBottleDetail = event('Air_Bottle_Clear_Detail')
