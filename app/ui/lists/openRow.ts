import { useState } from 'react'

type Closable = { readonly close: () => void }

/** Of the rows of one list, at most one stands open. */
export type OpenRow = {
  readonly close: () => void
  /** For `onStartShouldSetResponderCapture`: closes another row than the touched one. */
  readonly touched: (row: Closable | null) => boolean
  readonly opened: (row: Closable) => void
  readonly closed: (row: Closable) => void
  /** Another record stands there now, or none. */
  readonly replaced: (row: Closable) => void
}

export function createOpenRow(): OpenRow {
  let open: Closable | null = null
  const close = () => {
    const row = open
    open = null
    row?.close()
  }
  const closeOther = (row: Closable | null) => {
    if (open !== row) close()
  }
  return {
    close,
    touched: row => {
      closeOther(row)
      // The touch itself is for what lies inside the row.
      return false
    },
    opened: row => {
      closeOther(row)
      open = row
    },
    closed: row => {
      if (open === row) open = null
    },
    replaced: row => {
      if (open === row) close()
    },
  }
}

export const useOpenRow = (): OpenRow => useState(createOpenRow)[0]
