import type { Id } from '@/app/core/common/id'
import { localStr } from '@/app/core/texts/localization'
import type { ChangeData } from '@/app/offline/ticketChanges'
import { ticketCache } from '@/app/offline/ticketCache'
import { workOrderSync } from '@/app/offline/workOrderSync'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

/** Keeps a change on this phone until the service can take it. False when the user has to know. */
export async function keepHere<Code extends keyof ChangeData>(
  id: Id,
  code: Code,
  data: ChangeData[Code],
): Promise<boolean> {
  const isKept = await ticketCache.cacheTicketModify(id, code, data)
  if (isKept) void workOrderSync.start()
  else modalAlert.alert('', localStr('app_save_failed'))
  return isKept
}
