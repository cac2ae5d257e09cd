import { alarmListSlice } from '@/app/alarms/alarmListSlice'
import { loginSlice } from '@/app/login/loginSlice'
import { regSlice } from '@/app/login/regSlice'
import { latePlace, type LateKey } from '@/app/core/common/lateSlices'
import { combineSlices } from '@/app/core/common/slices'
import { bootSlice } from '@/app/core/session/bootSlice'
import { commonSlice } from '@/app/core/session/commonSlice'
import { customerSlice } from '@/app/core/session/customerSlice'
import { errorSlice } from '@/app/core/session/errorSlice'
import { userSlice } from '@/app/core/session/userSlice'
import { versionSlice } from '@/app/core/session/versionSlice'
import { statisticsSlice } from '@/app/tickets/data/logbookStatistics'

/**
 * The slices run in this order, and those before `error` may restate a failure for the alert.
 * A slice that is named here loads with the app; the others join when their feature's code does.
 * Each of those needs a place here, or it never reaches the app. The compiler checks this.
 */
export const rootSlice = combineSlices({
  user: userSlice,
  login: loginSlice,
  reg: regSlice,
  asset: latePlace('asset'),
  alarm: latePlace('alarm'),
  notify: latePlace('notify'),
  ticket: latePlace('ticket'),
  version: versionSlice,
  boot: bootSlice,
  feedBack: latePlace('feedBack'),
  statistics: statisticsSlice,
  monition: latePlace('monition'),
  error: errorSlice,
  acidBucket: latePlace('acidBucket'),
  airBottle: latePlace('airBottle'),
  inspection: latePlace('inspection'),
  repair: latePlace('repair'),
  maintain: latePlace('maintain'),
  workbench: latePlace('workbench'),
  consumables: latePlace('consumables'),
  abnormal: latePlace('abnormal'),
  spareTools: latePlace('spareTools'),
  fileList: latePlace('fileList'),
  spareOutStore: latePlace('spareOutStore'),
  spareRepertory: latePlace('spareRepertory'),
  callIn: latePlace('callIn'),
  knowledge: latePlace('knowledge'),
  workBoard: latePlace('workBoard'),
  device: latePlace('device'),
  alarmList: alarmListSlice,
  alarmDetail: latePlace('alarmDetail'),
  common: commonSlice,
  customer: customerSlice,
  home: latePlace('home'),
} satisfies Readonly<Record<LateKey, unknown>> & Readonly<Record<string, unknown>>)

export const rootReducer = rootSlice.reducer
export type RootState = ReturnType<typeof rootReducer>
