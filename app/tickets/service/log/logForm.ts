import type { Id } from '@/app/core/common/id'
import type { InspectionLog, LogPicture, Noted } from '@/app/tickets/service/model/serviceRecords'
import { ofTile, tilesOf } from './logPictures'
import { risksOf } from './riskSuggestionCatalog'

/** An inspection log while it is written. */
export type LogForm = {
  readonly risk: string
  readonly harm: string
  readonly suggestion: string
  readonly priority: number | null
  /** The names from the building down to the place. */
  readonly location: string
  readonly locationId: Id
  readonly pictures: readonly LogPicture[]
  /** The risk is written by hand. */
  readonly isCustom: boolean
}

export const PRIORITIES: Readonly<Record<string, number>> = { 高: 3, 中: 2, 低: 1 }

export const priorityText = (priority: number | null): string =>
  Object.keys(PRIORITIES).find(text => PRIORITIES[text] === priority) ?? ''

export const toForm = (log: InspectionLog = {}): LogForm => ({
  risk: log.RiskDescription?.Value ?? '',
  harm: log.RiskHarm?.Value ?? '',
  suggestion: log.Suggestion?.Value ?? '',
  priority: log.Priority?.Value ?? null,
  location: log.Location?.Value ?? '',
  locationId: log.LocationId ?? '',
  pictures: tilesOf(log.Images?.Value).map(ofTile),
  isCustom: log.IsCustom ?? false,
})

const isBlank = (text: string): boolean => text.trim() === ''

/** A known finding that does no harm, and so has no priority. */
export const isHarmless = ({ isCustom, risk, harm }: LogForm): boolean =>
  !isCustom && risk !== '' && harm === ''

export function isComplete(form: LogForm): boolean {
  const { risk, harm, suggestion, priority, location, pictures } = form
  if ([risk, suggestion, location].some(isBlank) || pictures.length === 0) return false
  return isHarmless(form) || (!isBlank(harm) && Boolean(priority))
}

/** What follows from a known risk. */
export function ofRisk(category: string | undefined, risk: string): Partial<LogForm> {
  const record = risksOf(category).find(({ 风险描述 }) => 风险描述 === risk)
  if (!record) return {}
  const { 风险危害: harm, 建议: suggestion } = record
  return { risk, harm, suggestion, ...(harm === '' && { priority: null }) }
}

/** What a reviewer has said about the field stays. */
const noted = <T>(field: Noted<T> | null | undefined, Value: T | null): Noted<T> => ({
  ...field,
  Value,
})

export const toLog = (form: LogForm, log: InspectionLog = {}): InspectionLog => ({
  ...log,
  RiskDescription: noted(log.RiskDescription, form.risk),
  RiskHarm: noted(log.RiskHarm, form.harm),
  Suggestion: noted(log.Suggestion, form.suggestion),
  Location: noted(log.Location, form.location),
  Priority: noted(log.Priority, form.priority),
  Images: noted(log.Images, form.pictures),
  LocationId: form.locationId,
  IsCustom: form.isCustom,
})
