import { useState, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Remark } from '@/app/tickets/detail/widgets/ticketBadges'
import { showsRemarks } from '@/app/tickets/service/detail/serviceTicketRules'
import type { Noted, ServiceTicketRecord } from '@/app/tickets/service/model/serviceRecords'
import { TitledSheet } from '@/app/tickets/service/widgets/TitledSheet'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

/** The mark of what a reviewer has written about a field; nothing where there is no such text. */
export type RemarkOf = (label: string, field: Noted<unknown> | null | undefined) => ReactNode

/** Draw the first part, which shows the text of a mark that is pressed. */
export function useRemarks(ticket: ServiceTicketRecord): readonly [ReactNode, RemarkOf] {
  const [shown, setShown] = useState({ label: '', text: '' })
  const [isOpen, setOpen] = useState(false)
  const open = (label: string, text: string) => {
    setShown({ label, text })
    setOpen(true)
  }
  const remarkOf: RemarkOf = (label, field) => {
    const text = field?.Comment
    return showsRemarks(ticket) && text ? <Remark click={() => open(label, text)} noOffset /> : null
  }
  const sheet = (
    <TitledSheet isOpen={isOpen} title={`查看"${shown.label}"批注`} onClose={() => setOpen(false)}>
      <PlainText selectable style={styles.text}>
        {shown.text}
      </PlainText>
    </TitledSheet>
  )
  return [sheet, remarkOf]
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    text: { ...textRoles.row, paddingVertical: 8, color: appTheme.vhTextPrimary },
  }),
)
