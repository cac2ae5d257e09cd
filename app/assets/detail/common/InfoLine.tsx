import { StyleSheet } from 'react-native'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { localStr } from '@/app/core/texts/localization'
import { toast } from '@/app/ui/dialogs/toast'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { openLink } from '@/platform/links'
import { ContactCard } from './ContactCard'

type Props = {
  readonly row: InfoRow
  readonly isFirst?: boolean
  readonly onPress: (row: InfoRow) => void
}

const NOTICE_SECONDS = 2

/** Other kinds of addresses would start apps that nobody has asked for. */
const isWebAddress = (address: unknown): address is string => /^https?:\/\//i.test(String(address))

function openAddress(address: string): void {
  openLink(address).catch(() =>
    toast.showError(localStr('app_load_failed'), undefined, NOTICE_SECONDS),
  )
}

/** One line of what is known of a node. A row that opens something hands itself over. */
export function InfoLine({ row, isFirst, onPress }: Props) {
  const { title, value, type, isNav, formula, actionLabel } = row
  if (type === 'buildingAdmin') return <ContactCard {...row} hasLine={!isFirst} />
  return (
    <LabelledRow
      label={title}
      labelNote={type === 'historydata' ? formula : undefined}
      value={value}
      hasLine={!isFirst}
      onPress={isNav ? () => onPress(row) : undefined}
      testID={type && `assets.row.${type}`}
    >
      {type === 'web' ? <WebLink address={value} label={actionLabel} /> : undefined}
    </LabelledRow>
  )
}

type LinkProps = { readonly address: InfoRow['value']; readonly label?: string }

const WebLink = ({ address, label }: LinkProps) =>
  isWebAddress(address) && (
    <PlainText role="link" style={styles.link} onPress={() => openAddress(address)}>
      {label ?? address}
    </PlainText>
  )

const styles = amStyleProxy(() =>
  StyleSheet.create({
    link: { ...textRoles.body, color: appTheme.vhInfoNormal },
  }),
)
