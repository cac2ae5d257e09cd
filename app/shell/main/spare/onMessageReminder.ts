import { appInfo } from '@/app/core/session/appInfo'
import { toast } from '@/app/ui/dialogs/toast'

type Message = { readonly title: string; readonly body: string }

const SECONDS = 3.5

/** In test builds, whose settings name no `prod`, each message of the push service shows. */
export function onMessageReminder({ title, body }: Message): void {
  const build = appInfo.get()
  if (!build || build.prod) return
  toast.showInfo(`MessageReceivedtitle:${title},${body}`, undefined, SECONDS)
}
