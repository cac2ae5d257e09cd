import { useState } from 'react'

/**
 * What the user has changed in a bill and not saved. It lies over the record, so that the rest of the
 * bill always shows what the service holds.
 */
export function useEdits<B extends object>(bill: B) {
  const [changes, setChanges] = useState<Partial<B>>({})
  return {
    shown: { ...bill, ...changes },
    changes,
    hasChanges: Object.keys(changes).length > 0,
    edit: (next: Partial<B>) => setChanges(before => ({ ...before, ...next })),
    drop: () => setChanges({}),
  }
}
