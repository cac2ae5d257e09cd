import { useSelector } from 'react-redux'
import type { loadOperateBillTemplates } from '@/app/bills/data/billLists'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { alertOf } from '@/app/core/session/errorSlice'
import { localStr } from '@/app/core/texts/localization'
import { useScene } from '@/app/ui/scene/scene'
import { useListFor } from './useListFor'

type Options<Steps> = {
  readonly isNeeded: boolean
  readonly load: typeof loadOperateBillTemplates
  readonly loadSteps: (templateId: Id) => Promise<Steps>
  readonly onTake: (steps: Steps) => void
}

/** The customer's templates to choose from; the steps of the chosen one are taken over. */
export function useTemplateChoice<Steps>(options: Options<Steps>) {
  const { isNeeded, load, loadSteps, onTake } = options
  const dispatch = useAppDispatch()
  const { showSpinner, hideHud } = useScene()
  const customerId = useSelector(selectCustomer).Id
  const source = useListFor(load, isNeeded ? customerId : undefined)
  const { data: items = [] } = source

  const take = async (templateId: Id) => {
    showSpinner()
    try {
      onTake(await loadSteps(templateId))
    } catch (error) {
      // The slot for failures knows when it is the session that has ended, and what to say; it has
      // no text for a bare status.
      const failure = { type: 'BILL_TEMPLATE_FAILURE', error }
      dispatch(alertOf(failure) ? failure : { ...failure, error: localStr('app_load_failed') })
    } finally {
      hideHud()
    }
  }
  return { items, source, onPick: (index: number) => void take(items[index]!.templateId) }
}
