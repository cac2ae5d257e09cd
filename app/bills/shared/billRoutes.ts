import type { Id } from '@/app/core/common/id'
import type { Navigation, SceneRecord } from '@/app/ui/scene/scene'
import { hasUnsavedWork } from '@/app/ui/scene/unsavedWork'

/** The bills lead to one another under these ids. A bill opened by a notice has another one. */
export const BILL_COMMAND_ID = 'BILL_COMMAND_ID'
export const BILL_JOB_ID = 'BILL_JOB_ID'
export const BILL_OPERATE_ID = 'BILL_OPERATE_ID'

type OpenPage = { readonly name: string; readonly params?: Partial<SceneRecord> }

/**
 * Goes back to the page of this kind that lies open below, and shows the bill there: going round
 * between the bills must not pile up pages. False where there is none.
 */
export function backToBill(navigation: Navigation, pageId: string, billId: Id): boolean {
  const pages = (navigation.getState?.().routes ?? []) as readonly OpenPage[]
  const index = pages.findLastIndex(({ params }) => params?.id === pageId)
  const page = pages[index]
  // The pages above it close, and would take what is unsaved with them.
  if (!page || hasUnsavedWork()) return false
  const shown = { ...page, params: { ...page.params, passProps: { billId } } }
  navigation.reset({ index, routes: [...pages.slice(0, index), shown] })
  return true
}
