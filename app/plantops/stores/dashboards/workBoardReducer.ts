/*
 * Stores the answers of the work boards, one slice for each board. Four boards come from one
 * recipe, `board`, which takes a table of figures with their empty values and requests and makes
 * the start state, the clauses for the answers and the clear out of it. The plant's slice is
 * written out by hand, because its tasks and energy are kept for two months and one request serves
 * both. To add a figure to a board it is enough to add a line to its table.
 */
import { payloadOf } from '@/app/core/common/actions'
import { joinStore } from '@/app/core/common/lateSlices'
import { reducerOf, type Clause, type On } from '@/app/core/common/reducerOf'
import type { Request } from '@/app/core/common/requests'
import { combineSlices } from '@/app/core/common/slices'
import * as actions from './workBoardActions'

/**
 * Only the action of the answer matters here; loading and failure leave the figures as they are.
 */
type Answered = Pick<Request, 'answered'>
/** What a figure is before its answer, and the request that brings it. */
type Figures = Readonly<Record<string, readonly [empty: unknown, request: Answered]>>
/**
 * Keeps the names of the figures in the type, so a misspelt field is found by the compiler; the
 * contents stay unknown.
 */
type Values<F extends Figures> = { readonly [Key in keyof F]: unknown }

/**
 * Takes the first half of each pair: { a: [[], x] } becomes { a: [] }. The cast is needed since
 * Object.fromEntries forgets the names of the keys. The empty values are not copied, so the state
 * shares them with the table and they must never be changed in place.
 */
const emptyOf = <F extends Figures>(figures: F) =>
  Object.fromEntries(Object.entries(figures).map(([key, [empty]]) => [key, empty])) as Values<F>

/** Every answer is kept whole; null is no figure. */
const keep = <S>(on: On<S>, figures: Figures): Clause<S>[] =>
  Object.entries(figures).map(([key, [empty, request]]) =>
    on(request.answered, (state, action) => ({ ...state, [key]: payloadOf(action) ?? empty })),
  )

/** A board keeps its rate when it is cleared. */
function board<F extends Figures>(
  rate: Answered,
  figures: F,
  clear?: typeof actions.gasBoardDestroyClear,
) {
  // The rate is 5 until an answer comes, and again 5 if an answer has no content. `as unknown`
  // widens the type so that whatever is answered fits.
  const empty = { refreshRate: 5 as unknown, ...emptyOf(figures) }
  const reducer = reducerOf(empty, on => [
    ...keep(on, { refreshRate: [5, rate], ...figures }),
    ...(clear ? [on(clear, ({ refreshRate }) => ({ ...empty, refreshRate }))] : []),
  ])
  // Wrapped in this shape because `combineSlices` takes slices as objects with a `reducer`.
  return { reducer }
}

/**
 * The same pair stands in four tables, so one answer fills the overview of gas, water, electricity
 * and machines alike, whichever board asked. Clearing one board empties its own overview only. `as
 * const` keeps it a pair; without that it would be an array of mixed type and not fit `Figures`.
 */
const overViewInfo = [{}, actions.loadBoardOverview] as const

const gas = board(
  actions.loadRefreshRate,
  {
    overViewInfo,
    aasAcidStatusInfo: [{}, actions.loadGasAcidStatus],
    detectorTask: [[], actions.loadDetectorTask],
    detectorStatus: [[], actions.loadDetectorStatus],
    spcOverCount: [[], actions.loadSpcOverCount],
    timeRemind: [[], actions.loadTankFillTimeRemind],
    trafficCount: [[], actions.loadDZQCount],
  },
  actions.gasBoardDestroyClear,
)

/**
 * The empty value, {} or [], is also what a screen gets before the answer, so it has to match the
 * shape that the screen reads.
 */
const water = board(
  actions.loadWaterRefreshRate,
  {
    overViewInfo,
    upwWwtInfo: [{}, actions.loadWaterUpwTarget],
    consumptionInfo: [{}, actions.loadWaterConsumption],
    recycleRateData: [{}, actions.loadRecycleRateData],
    upwWwtConsumerData: [{}, actions.loadWaterUpwConsumeData],
    upwWwtPowerConsumeData: [{}, actions.loadWaterPowerConsumeData],
  },
  actions.waterBoardDestroyClear,
)

/**
 * No clear is given, so `board` adds no clause for one and the figures stay.
 */
const power = board(actions.loadElectricityRefreshRate, {
  overViewInfo,
  incomingStatusInfo: [{}, actions.loadMainIncomingStatus],
  loadRates: [[], actions.loadLoadRate],
  pmTaskInfos: [[], actions.loadPmTasks],
  alarmInfos: [[], actions.loadElecAlarmsInfo],
})

const machines = board(
  actions.loadMachineRefreshRate,
  {
    overViewInfo,
    temperatureHumitureInfo: [{}, actions.loadMachineTempHumiInfo],
    pwdPvStatus: [[], actions.loadPcwStatus],
    cusLowMiddStatus: [{}, actions.loadMachineLowMiddIceStatus],
    cusIceHotWaterData: [{}, actions.loadMachineIceHotWater],
    pcwPvFrequency: [[], actions.loadPcwPvFrequency],
    vocSexStatus: [[], actions.loadVocSexStatus],
    exhaustStatus: [[], actions.loadMachineExhaust],
    houseTempStatus: [[], actions.loadHouseTemperate],
  },
  actions.machineDestroyClear,
)

/**
 * `satisfies` checks the table but keeps its exact keys, which `emptyOf` needs to name the fields.
 */
const SUMMARIES = {
  machineryDashboard: [[], actions.loadFMMachinery],
  vocDiscard: [[], actions.loadFMVocDiscard],
  sexDiscard: [[], actions.loadFMSexDiscard],
  mainVStatus: [[], actions.loadFMMainV],
  gasOperation: [{}, actions.loadFMGasOperation],
  gmsMessage: [[], actions.loadFMDetectorStatus],
  waterDashboard: [[], actions.loadFMWater],
  ercData: [{}, actions.loadFMErc],
} satisfies Figures

/**
 * The indexes are left out, so the clear, which spreads this over the state, keeps the chosen
 * months.
 */
const NO_FIGURES = {
  lastMonthTask: {} as unknown,
  currentMonthTask: {} as unknown,
  lastMonthEnergy: {} as unknown,
  currentMonthEnergy: {} as unknown,
  ...emptyOf(SUMMARIES),
}

/**
 * Number() lets '1' pass as well as 1. A body without a type gives NaN and so counts as the last
 * month.
 */
const isThisMonth = (body: object) => Number((body as { readonly type?: unknown }).type) === 1

/**
 * An answer is sorted by the body of its own request and not by the index that is chosen now. If
 * the user switches to the last month while the present one is still loading, the late answer with
 * type 1 still lands in `currentMonthTask`.
 */
const plant = reducerOf(
  { taskIndex: 1 as unknown, energyIndex: 1 as unknown, ...NO_FIGURES },
  on => [
    on(actions.loadFMTask.answered, (state, action) => ({
      ...state,
      [isThisMonth(action.body) ? 'currentMonthTask' : 'lastMonthTask']: payloadOf(action) ?? {},
    })),
    on(actions.loadFMEnergy.answered, (state, action) => ({
      ...state,
      [isThisMonth(action.body) ? 'currentMonthEnergy' : 'lastMonthEnergy']:
        payloadOf(action) ?? {},
    })),
    on(actions.updateTaskIndex, (state, { data }) => ({ ...state, taskIndex: data })),
    on(actions.updateEnergyIndex, (state, { data }) => ({ ...state, energyIndex: data })),
    ...keep(on, SUMMARIES),
    on(actions.fmDestroyClear, state => ({ ...state, ...NO_FIGURES })),
  ],
)

/** The figures of the plant's boards: gas, water, electricity, machines, and all at a glance. */
export const selectWorkBoard = joinStore(
  'workBoard',
  combineSlices({
    qhReducer: gas,
    skReducer: water,
    dkReducer: power,
    jxkReducer: machines,
    cwReducer: { reducer: plant },
  }),
)
