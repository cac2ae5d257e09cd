import { useCallback, useEffect, useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { keptDraft } from './keptDrafts'
import { userIdOf } from './userRecord'
import { selectUser } from './userSlice'

type Held<T> = { readonly name: string; readonly draft?: T }

export type KeptDraft<T> = {
  /** Undefined where nothing was kept. */
  readonly draft: T | undefined
  /** Until the phone has been asked, nobody can tell whether there is a draft. */
  readonly isRead: boolean
  readonly keep: (draft: T) => void
  /** The service has it, or the user has given it up. */
  readonly forget: () => void
}

/** What the current user has entered here and not saved, such as the readings of one ticket. */
export function useKeptDraft<T extends object>(name: string): KeptDraft<T> {
  // An ended session must not cost the text of its user.
  const currentId = userIdOf(useSelector(selectUser))
  const [userId, setUserId] = useState(currentId)
  if (currentId !== undefined && currentId !== userId) setUserId(currentId)

  const file = useMemo(() => keptDraft<T>(String(userId), name), [userId, name])
  const [held, setHeld] = useState<Held<T>>()
  useEffect(() => {
    let isOver = false
    const take = (draft?: T) => {
      // What the user has entered meanwhile is newer.
      if (!isOver) setHeld(before => (before?.name === name ? before : { name, draft }))
    }
    file.read().then(take, error => {
      console.warn('What was entered last time could not be read.', error)
      take()
    })
    return () => {
      isOver = true
    }
  }, [file, name])

  const keep = useCallback(
    (draft: T) => {
      setHeld({ name, draft })
      void file.keep(draft)
    },
    [file, name],
  )
  const forget = useCallback(() => {
    setHeld({ name })
    void file.forget()
  }, [file, name])

  const isRead = held?.name === name
  return { draft: isRead ? held.draft : undefined, isRead, keep, forget }
}
