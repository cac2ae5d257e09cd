import type { ServiceTask } from '@/app/offline/records/logbookRecords'
import {
  infoOf,
  tasksOf,
  type ServiceTaskItemInfo,
  type ServiceTicketContent,
} from './serviceRecords'
import { PROTECTION } from './serviceTaskModel'

const NEVER = 4
const ASKED_ALWAYS = 2

/** The questions that count: of what is never maintained, only the first ones. */
export function questionsOf(answers: ServiceTaskItemInfo['MaintenanceInfo']): readonly string[] {
  const keys = Object.keys(answers ?? {})
  return answers?.Frequency === NEVER ? keys.slice(0, ASKED_ALWAYS) : keys
}

/** Whether the executor has recorded all that the task asks for. */
export function isFilled(key: string, task: ServiceTask): boolean {
  const info = infoOf(task)
  if (key === PROTECTION)
    return Boolean(info.HighVoltageConstantValueInfo && info.LowVoltageConstantValueInfo)
  if (info.InspectionInfoList?.length === 0) return false
  const answers = info.MaintenanceInfo
  return questionsOf(answers).every(question => answers?.[question] !== null)
}

export const isReady = (content: ServiceTicketContent | null | undefined): boolean =>
  tasksOf(content).every(([key, task]) => task.IsIgnored || isFilled(key, task))

/** What was recorded goes, and does not come back with the task. */
function ignored(task: ServiceTask): ServiceTask {
  const { ItemInfo } = task
  const { MaintenanceInfo: answers, InspectionInfoList: logs } = infoOf(task)
  const cleared = {
    ...ItemInfo,
    ...(answers && {
      MaintenanceInfo: Object.fromEntries(Object.keys(answers).map(key => [key, null])),
    }),
    ...(logs && { InspectionInfoList: [] }),
    ...(ItemInfo?.HighVoltageConstantValueInfo ? { HighVoltageConstantValueInfo: null } : {}),
    ...(ItemInfo?.LowVoltageConstantValueInfo ? { LowVoltageConstantValueInfo: null } : {}),
  }
  return { ...task, IsIgnored: true, HaveComments: false, ItemInfo: ItemInfo && cleared }
}

/** The tasks that change when exactly these ones are to be ignored. */
export function ignoreChange(
  content: ServiceTicketContent,
  keys: ReadonlySet<string>,
): ServiceTicketContent {
  const changed = tasksOf(content).filter(
    ([key, task]) => Boolean(task.IsIgnored) !== keys.has(key),
  )
  return Object.fromEntries(
    changed.map(([key, task]) => [
      key,
      keys.has(key) ? ignored(task) : { ...task, IsIgnored: false },
    ]),
  )
}
