import { useEffect, useState } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

type Options = {
  /** What the bill can be changed for now; undefined while it is read. Others may end that. */
  readonly openFor?: string
  readonly isWriting: boolean
}

type Held<B> = { readonly openFor?: string; readonly changes: Partial<B> }

/**
 * What the user has changed in a bill and not saved. It lies over the record, so that the rest of the
 * bill always shows what the service holds.
 */
export function useEdits<B extends object>(bill: B, { openFor, isWriting }: Options) {
  const [held, hold] = useState<Held<B>>({ changes: {} })
  const [losses, setLosses] = useState(0)
  const isValid = held.openFor === openFor
  const changes = isValid ? held.changes : {}
  const drop = () => hold({ changes: {} })

  // The answer to a save takes the bill further, too, and the page then drops the changes by itself.
  if (!isValid && !isWriting && Object.keys(held.changes).length > 0) {
    drop()
    setLosses(losses + 1)
  }
  useEffect(() => {
    if (losses > 0) modalAlert.alert('', localStr('app_bill_outdated'))
  }, [losses])

  return {
    shown: { ...bill, ...changes },
    changes,
    hasChanges: Object.keys(changes).length > 0,
    edit: (next: Partial<B>) =>
      hold(before => ({
        openFor,
        changes: { ...(before.openFor === openFor && before.changes), ...next },
      })),
    drop,
  }
}
