import { useState, type ReactNode } from 'react'
import { ActionSheet } from '@/app/ui/dialogs/ActionSheet'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

export type MenuRow = { readonly title: string; readonly onPress: () => void }

/** A sheet of actions: draw the first part, call the second with the rows. */
export function useMenu(): readonly [ReactNode, (rows: readonly MenuRow[]) => void] {
  const [rows, setRows] = useState<readonly MenuRow[]>([])
  const [isOpen, setOpen] = useState(false)
  const open = (next: readonly MenuRow[]) => {
    setRows(next.map(row => ({ ...row, select: true })))
    setOpen(true)
  }
  const sheet = (
    <ActionSheet
      modalVisible={isOpen}
      arrActions={rows}
      buttonText={localStr('lang_ticket_filter_cancel')}
      onCancel={() => setOpen(false)}
      onSelect={row => {
        setOpen(false)
        row.onPress()
      }}
    />
  )
  return [sheet, open]
}
