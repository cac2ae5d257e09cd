import type { Dayjs } from 'dayjs'
import type { Id } from '@/app/core/common/id'
import { isRecord, parseJson } from '@/app/core/common/json'

const KINDS = ['column', 'card', 'line', 'target', 'img', 'guage', 'pie', 'area', 'cyclic'] as const
export type WidgetKind = (typeof KINDS)[number]

/** A place in the grid of the dashboard's web page, with the settings of its widget as JSON. */
export type LayoutModule = { readonly id: Id; readonly config?: string | null }

export type Widget = {
  readonly id: Id
  /** What the service is asked for. */
  readonly cardId: Id
  readonly kind: WidgetKind
}

type Config = {
  readonly id: Id
  readonly x?: number
  readonly y?: number
  readonly refData: { readonly type?: unknown }
}

const isConfig = (value: unknown): value is Config => isRecord(value) && isRecord(value.refData)
const isKind = (type: unknown): type is WidgetKind => KINDS.includes(type as WidgetKind)

/** The widgets that a phone can show, row by row; a module that nobody can read is left out. */
export function widgetsOf(modules: readonly LayoutModule[]): Widget[] {
  const read = modules.flatMap(({ id, config }) => {
    const settings = parseJson(config ?? '')
    if (!isConfig(settings) || !isKind(settings.refData.type)) return []
    const { x = 0, y = 0, refData } = settings
    return [{ x, y, widget: { id, cardId: settings.id, kind: refData.type as WidgetKind } }]
  })
  return read.sort((a, b) => a.y - b.y || a.x - b.x).map(({ widget }) => widget)
}

/** Both ends lie in it. */
export type Period = { readonly from: Dayjs; readonly to: Dayjs }

/** So many days, of which the last is today; one, where the service does not say how many. */
export function recentDays(count: unknown, now: Dayjs): Period {
  const days = Number(count) >= 1 ? Number(count) : 1
  return { from: now.startOf('day').subtract(days - 1, 'day'), to: now.endOf('day') }
}
