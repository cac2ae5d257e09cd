/*
 * Turns the sensors of a bus bar into a flat list with one entry for each monitored parameter,
 * ready to be shown by title and unit.
 */
import { recordsIn } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'

type MonitorParameter = {
  readonly Name?: string | null
  readonly EdgeFormula?: string | null
  readonly Unit?: string | null
  readonly UniqueId: Id
  /** Names the point for the history service. */
  readonly TagId?: number | null
}

export type ThermalSensor = {
  readonly DeviceName?: string | null
  readonly MonitorParameters?: readonly MonitorParameter[] | null
}

/** A place on the bus bar whose temperature is measured. */
export type BusSensor = {
  readonly uid: Id
  readonly title: string
  readonly unit: string
  readonly tagId?: number
}

/**
 * Tells apart two parameters that differ only in being the highest or the lowest value; other
 * formulas add nothing to the title.
 */
const EDGES: Readonly<Record<string, string>> = { Max: '(最大值)', Min: '(最小值)' }

/**
 * A device "A" with a parameter "B" and the formula Max gives "A-B(最大值)". Missing names leave the
 * dash standing, and a null tag becomes undefined.
 */
export const busSensorsIn = (sensors: readonly ThermalSensor[]): readonly BusSensor[] =>
  sensors.flatMap(sensor =>
    recordsIn(sensor, 'MonitorParameters').map(({ Name, EdgeFormula, Unit, UniqueId, TagId }) => ({
      uid: UniqueId,
      title: `${sensor.DeviceName ?? ''}-${Name ?? ''}${EDGES[EdgeFormula ?? ''] ?? ''}`,
      unit: Unit ?? '',
      tagId: TagId ?? undefined,
    })),
  )
