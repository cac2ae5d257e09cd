import { localStr } from '@/app/core/texts/localization'

/** What an analysis shows: energy, its cost, or the energy used per square metre. */
export const enu = { Energy: 'Energy', Cost: 'Cost', EUI: 'EUI' } as const
export type ValueKind = keyof typeof enu

export const Tabs: Readonly<Record<ValueKind, string>> = {
  Energy: localStr('app_energy_consumption'),
  Cost: localStr('app_cost'),
  EUI: localStr('app_energy_intensity'),
}

/** Kinds of dashboard components. */
export const componentConfitType = { Analysis: 1, Kpi: 2, Diagnose: 3, Map: 4 } as const

/** Series that an analysis chart can show beside its own. */
export const OTHER_TYPE = { HISTORY_COMPARE: 1, WORK_TIME: 2, REST_TIME: 3, VALLEY: 4 } as const

/** Tariff periods. */
export const TOUR: readonly string[] = [
  localStr('app_peak'),
  localStr('app_mid_peak'),
  localStr('app_off_peak'),
]

export const WORK_LABEL: readonly string[] = [
  localStr('app_non_working_time'),
  localStr('app_working_time'),
]
export const WORK_COLOR: readonly string[] = ['#6dc8ec', '#fbd438']
export const REST_LABEL: readonly string[] = [localStr('app_holiday'), localStr('app_workday')]

const seriesColors = [
  '#4ecc74',
  '#3ba1ff',
  '#37cccc',
  '#fbd438',
  '#f3647c',
  '#6dc8ec',
  '#9270ca',
  '#ff9d4d',
  '#269a99',
  '#ff99c3',
]

/** Series i takes colour i: ten colours, four times over. */
export const basics_color: readonly string[] = Array.from({ length: 4 }, () => seriesColors).flat()
