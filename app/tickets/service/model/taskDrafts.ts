import type { Id } from '@/app/core/common/id'
import { md5Hex } from '@/app/core/net/signature'
import { keptDraft } from '@/app/core/session/keptDrafts'
import type { ServiceTask } from '@/app/offline/records/logbookRecords'
import { infoOf, tasksOf, type ServiceTicketContent } from './serviceRecords'

// Under which names the phone keeps what was entered into a ticket and not saved

export const taskDraft = (ticketId: Id, taskKey: string): string => `logbook ${ticketId} ${taskKey}`

/** For a log or a record in a task: its place in the list can change, so its content names it. */
export const recordDraft = (ticketId: Id, part: string, record?: object | null): string =>
  `${taskDraft(ticketId, part)} ${record ? md5Hex(JSON.stringify(record)) : 'new'}`

export const SIDES = ['HighVoltageConstantValueInfo', 'LowVoltageConstantValueInfo'] as const

function draftsOf(ticketId: Id, key: string, task: ServiceTask): readonly string[] {
  const info = infoOf(task)
  const logs = info.InspectionInfoList ?? []
  return [
    taskDraft(ticketId, key),
    ...[undefined, ...logs].map(log => recordDraft(ticketId, key, log)),
    ...SIDES.flatMap(side => (side in info ? recordDraft(ticketId, side, info[side]) : [])),
  ]
}

/** The tasks of which this phone keeps something that was not saved. */
export async function unsavedTasks(
  userId: Id | undefined,
  ticketId: Id,
  content: ServiceTicketContent | null | undefined,
): Promise<ReadonlySet<string>> {
  const tasks = tasksOf(content).filter(([, task]) => !task.IsIgnored)
  const found = await Promise.all(
    tasks.map(async ([key, task]) => {
      const names = draftsOf(ticketId, key, task)
      const drafts = await Promise.all(names.map(name => keptDraft(String(userId), name).read()))
      return drafts.some(Boolean) ? [key] : []
    }),
  )
  return new Set(found.flat())
}
