import { useCallback, useEffect, useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { keptDraft } from './keptDrafts'
import { userIdOf } from './userRecord'
import { selectUser } from './userSlice'

type Show = (draft?: object) => void

/** By user and name: the screens that show the draft. What is entered on one shows on all. */
const screens = new Map<string, Set<Show>>()
/** By the same: the screen on which the draft was entered last. */
const authors = new Map<string, Show | undefined>()
/** By the same: the screen on which the draft was begun, if it was in this run of the app. */
const beginners = new Map<string, Show | undefined>()

function share(key: string, show: Show): () => void {
  const sharing = screens.get(key) ?? new Set()
  screens.set(key, sharing.add(show))
  return () => void sharing.delete(show)
}

type Held<T> = { readonly name: string; readonly draft?: T }

export type KeptDraft<T> = {
  /** Undefined where nothing was kept. */
  readonly draft: T | undefined
  /** Until the phone has been asked, nobody can tell whether there is a draft. */
  readonly isRead: boolean
  readonly keep: (draft: T) => void
  /** Settles when the phone has what was kept: before something leaves that must not leave twice. */
  readonly untilStored: () => Promise<void>
  /** The service has it, or the user has taken it back. */
  readonly forget: () => void
  /** The user leaves without it. What was begun on another open screen stays there. */
  readonly giveUp: () => void
}

/** What the current user has entered here and not saved, such as the readings of one ticket. */
export function useKeptDraft<T extends object>(name: string): KeptDraft<T> {
  // An ended session must not cost the text of its user.
  const currentId = userIdOf(useSelector(selectUser))
  const [userId, setUserId] = useState(currentId)
  if (currentId !== undefined && currentId !== userId) setUserId(currentId)

  const file = useMemo(() => keptDraft<T>(String(userId), name), [userId, name])
  const key = `${userId} ${name}`
  const [held, setHeld] = useState<Held<T>>()
  useEffect(() => {
    let isOver = false
    const take = (draft?: T) => {
      if (draft && !beginners.has(key)) beginners.set(key, undefined)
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
  }, [file, key, name])

  const show = useCallback(
    (draft?: object) => setHeld({ name, draft: draft as T | undefined }),
    [name],
  )
  useEffect(() => share(key, show), [key, show])
  const put = useCallback(
    (draft?: T) => {
      const open = screens.get(key)
      // A save can outlast its screen: by then, the draft may be what the next one holds.
      if (open?.size && !open.has(show) && authors.get(key) !== show) return
      authors.set(key, draft && show)
      if (!draft) beginners.delete(key)
      else if (!beginners.has(key)) beginners.set(key, show)
      open?.forEach(showOn => showOn(draft))
      void (draft ? file.keep(draft) : file.forget())
    },
    [file, key, show],
  )
  const forget = useCallback(() => put(), [put])

  const giveUp = useCallback(() => {
    if (beginners.get(key) === show || screens.get(key)?.size === 1) forget()
  }, [key, show, forget])

  const isRead = held?.name === name
  return {
    draft: isRead ? held.draft : undefined,
    isRead,
    keep: put,
    forget,
    giveUp,
    untilStored: file.untilStored,
  }
}
