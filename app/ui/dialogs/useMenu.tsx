import { useState, type ReactNode } from 'react'
import { localStr } from '@/app/core/texts/localization'
import { ActionSheet } from './ActionSheet'

export type MenuRow = { readonly title: string; readonly onPress: () => void }

/** A sheet of actions: draw the first part, call the second with the rows. */
export function useMenu(): readonly [ReactNode, (rows: readonly MenuRow[]) => void] {
  const [rows, setRows] = useState<readonly MenuRow[]>([])
  const [isOpen, setOpen] = useState(false)
  const open = (next: readonly MenuRow[]) => {
    setRows(next)
    setOpen(true)
  }
  const sheet = (
    <ActionSheet
      modalVisible={isOpen}
      arrActions={rows}
      buttonText={localStr('lang_alarm_time_picker_cancel')}
      onCancel={() => setOpen(false)}
      onSelect={row => {
        setOpen(false)
        row.onPress()
      }}
    />
  )
  return [sheet, open]
}
