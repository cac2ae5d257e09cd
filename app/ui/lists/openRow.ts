import { useState } from 'react'

type Closable = { readonly close: () => void }

/** Of the rows of one list, at most one stands open. */
export type OpenRow = {
  readonly close: () => void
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
  return {
    close,
    opened: row => {
      if (open !== row) close()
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
