/*
 * Declares the requests and events of the work boards for gas, water, electricity, machines and
 * the whole plant. Two small builders cover nearly all requests: `asks` for those without a body
 * and `asksWith` for those with a usual body that a caller may replace. A name goes through
 * `typesOf` to give the action types of a request, so two requests must not share one. The answers
 * are stored by `workBoardReducer`, which also listens for the clear events.
 */
import type { Id } from '@/app/core/common/id'
import { event, loads } from '@/app/core/common/requests'
import { typesOf } from '../../common/requestTypes'

/**
 * The path is joined to the common prefix without a leading slash: `loadRefreshRate` asks for
 * /zizu/api/gas/total/board/getRefreshRate.
 */
const asks = (name: string, path: string) =>
  loads(typesOf(name), () => ({ url: `/zizu/api/${path}` }))

/** A question of the screen's own takes the place of the usual one. */
const asksWith = <B extends object>(name: string, path: string, usual: B) =>
  loads(typesOf(name), (body: object = usual) => ({ url: `/zizu/api/${path}`, body }))

/**
 * Common starts of the paths, one for each board. They have no slash at either end, since the
 * templates put it in.
 */
const GAS = 'gas/total/board'
const WATER = 'water/comprehensive/board'
const POWER = 'electric/comprehensive/board'
const MACHINES = 'machinery/total/board'
const PLANT = 'fm/overview'

/** Devices and tasks of one department. */
export const loadBoardOverview = loads(typesOf('Board_Overview'), (departmentCode: Id) => ({
  url: `/zizu/api/${WATER}/getDeviceTaskData?departmentCode=${encodeURIComponent(departmentCode)}`,
}))

export const loadRefreshRate = asks('Gas_Board_Refresh_Rate', `${GAS}/getRefreshRate`)
/**
 * The usual body is an empty object, which is passed on as a body and not left out.
 */
export const loadGasAcidStatus = asksWith('Gas_Board_Gas_Acid_State', `${GAS}/statusStatistics`, {})
export const loadDetectorTask = asks(
  'Gas_Board_DetectorTask',
  `${GAS}/detector/isolationTask/statistics`,
)
export const loadDetectorStatus = asks(
  'Gas_Board_Detector_Task_Status',
  `${GAS}/detector/status/statistics`,
)
export const loadTankFillTimeRemind = asks(
  'Gas_Board_TankFill_TimeRemind',
  `${GAS}/tankFill/timeRemind`,
)
export const loadSpcOverCount = asks('Gas_Board_SPC_OverCount', `${GAS}/spc/overCount`)
/**
 * The path stands outside the common gas prefix. A body given by the caller replaces the usual one
 * whole and is not merged with it: { page: 2 } alone would go out without a `pageSize`.
 */
export const loadDZQCount = asksWith('Gas_Board_DZQ_TrafficCount', 'gas/flow/stats', {
  page: 1,
  pageSize: 12,
})
/**
 * Empties the figures of the gas board in the store but leaves its refresh rate.
 */
export const gasBoardDestroyClear = event('Gas_Board_Destroy_Clear')

/**
 * Each rate request has a type of its own, so a new rate for one board leaves the others as they
 * are.
 */
export const loadWaterRefreshRate = asks('Board_Water_Refresh_Rate', `${WATER}/getRefreshRate`)
export const loadWaterUpwTarget = asks('Board_Water_Upw_Wwt_State', `${WATER}/pureAndSewageTarget`)
export const loadWaterConsumption = asks(
  'Board_Water_Consumption',
  `${WATER}/consumptionStatistics`,
)
export const loadRecycleRateData = asks(
  'Board_Water_RecycleRateData',
  `${WATER}/getRecycleRateData`,
)
/**
 * Consumption of water and consumption of power come from two requests and land in two separate
 * figures, so one can be there before the other.
 */
export const loadWaterUpwConsumeData = asks(
  'Board_Water_Upw_Wwt_Consume',
  `${WATER}/getWaterConsumeData`,
)
export const loadWaterPowerConsumeData = asks(
  'Board_Water_PowerConsume',
  `${WATER}/getPowerConsumeData`,
)
/**
 * Works for the water board as the clear event of the gas board does for its own.
 */
export const waterBoardDestroyClear = event('Board_Water_Destroy_Clear')

/**
 * The electricity board has no clear event, so its figures stay in the store until new answers
 * replace them.
 */
export const loadElectricityRefreshRate = asks(
  'Electricity_Board_Refresh_Rate',
  `${POWER}/getRefreshRate`,
)
export const loadMainIncomingStatus = asks(
  'Electricity_Board_Mainv_Incoming_State',
  `${POWER}/mainv/status`,
)
export const loadLoadRate = asks('Electricity_Board_Load_Rate', `${POWER}/switch/loadRate`)
/**
 * Like the alarms below, sent with an empty body unless the caller gives a filter of its own.
 */
export const loadPmTasks = asksWith('Electricity_Board_Pm_Tasks', `${POWER}/getPMTaskList`, {})
export const loadElecAlarmsInfo = asksWith('Electricity_Alarms_Info', `${POWER}/getAlarmList`, {})

/** The machines have no rate of their own. */
export const loadMachineRefreshRate = asks('Machine_Board_Refresh_Rate', `${GAS}/getRefreshRate`)
/**
 * The requests for the machines have no arguments; each one fills a single figure of that board.
 */
export const loadMachineTempHumiInfo = asks('Machine_Temperature_Humiture', `${MACHINES}/particle`)
export const loadPcwStatus = asks('Machine_PCW_Status', `${MACHINES}/pcwAndPv`)
export const loadMachineLowMiddIceStatus = asks(
  'Machine_CUS_Low_Midd_Status',
  `${MACHINES}/cus/waterTemp`,
)
export const loadMachineIceHotWater = asks(
  'Machine_CUS_Low_IceHotWater',
  `${MACHINES}/cus/iceHotWater`,
)
export const loadPcwPvFrequency = asks('Machine_PcwPv_Frequency', `${MACHINES}/pumpFrequency`)
export const loadVocSexStatus = asks('Machine_Voc_Sex_Status', `${MACHINES}/discard`)
export const loadMachineExhaust = asks('Machine_Exhaust', `${MACHINES}/exhaust`)
export const loadHouseTemperate = asks('Machine_House_Temperate', `${MACHINES}/houseTemp`)
/**
 * Empties the figures of the machines; the rate they got from the gas path is kept.
 */
export const machineDestroyClear = event('Machine_Destroy_Clear')

/** The present month is type 1; every other type is the last one. */
const THIS_MONTH = { type: 1 }
/**
 * Without an argument this asks for the present month; { type: 2 } would ask for the last one. The
 * reducer reads the type from the body of the request to know which month an answer belongs to, so
 * a body of the caller's own must carry `type` as well.
 */
export const loadFMTask = asksWith('FM_OverView_Task', `${PLANT}/task/statistics`, THIS_MONTH)
/**
 * Follows the same rule of the month as the tasks, with two fields of its own in the store.
 */
export const loadFMEnergy = asksWith('FM_OverView_Energy', `${PLANT}/energy/statistics`, THIS_MONTH)
/**
 * The two index events ask the server for nothing. They store the given value as it is, apart for
 * tasks and energy, so that one can show another month than the other.
 */
export const updateTaskIndex = event<unknown>('FM_OverView_Task_Index')
export const updateEnergyIndex = event<unknown>('FM_OverView_Energy_Index')
/**
 * This and the requests below have no month; a new answer simply replaces the one before.
 */
export const loadFMMachinery = asks('FM_OverView_Machinery', `${PLANT}/machinery/dashboard`)
export const loadFMVocDiscard = asks('FM_OverView_PTGL_VocDiscard', `${PLANT}/ptglVocDiscard`)
export const loadFMSexDiscard = asks('FM_OverView_PTGL_SexDiscard', `${PLANT}/ptglSexDiscard`)
export const loadFMMainV = asks('FM_OverView_MainV', `${PLANT}/mainv/status`)
export const loadFMGasOperation = asks('FM_OverView_GasOperation', `${PLANT}/gasOperation`)
export const loadFMDetectorStatus = asks(
  'FM_OverView_Detector_Status',
  `${PLANT}/detector/status/statistics`,
)
export const loadFMWater = asks('FM_OverView_Water', `${PLANT}/water/dashboard`)
export const loadFMErc = asks('FM_OverView_Erc', `${PLANT}/erc/statistics`)
/**
 * Empties the months and the summaries of the plant, but not the two chosen indexes.
 */
export const fmDestroyClear = event('FM_OverView_Destroy_Clear')
