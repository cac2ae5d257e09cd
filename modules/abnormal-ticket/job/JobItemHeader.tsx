import { Pressable, StyleSheet } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { JobMainItem } from '@/app/offline/records/jobRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { progressOf } from './jobRules'

type Props = {
  readonly item: JobMainItem
  readonly place: number
  readonly isOpen: boolean
  /** Gaps stand in the way of handing the job in. */
  readonly isWarned: boolean
  readonly onPress: () => void
}

/** The heading of a group of checks: a tap unfolds it. */
export function JobItemHeader({ item, place, isOpen, isWarned, onPress }: Props) {
  const { done, all } = progressOf(item)
  const hasGaps = done < all
  return (
    <Pressable
      testID={`job.item.${place}`}
      role="button"
      aria-expanded={isOpen}
      style={styles.header}
      onPress={onPress}
    >
      <FontIcon
        type={isOpen ? 'icon_asset_expand' : 'icon_asset_folder'}
        size={14}
        color={appTheme.vhTextSecondary}
      />
      <PlainText numberOfLines={1} style={styles.name}>
        {item.name}
      </PlainText>
      <PlainText style={[styles.progress, hasGaps && isWarned && styles.warned]}>
        {hasGaps ? `${done}/${all}` : localStr('lang_status_5')}
      </PlainText>
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    header: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
    name: { ...textRoles.row, flex: 1, marginHorizontal: 8, color: appTheme.vhTextTitle },
    progress: { ...textRoles.body, color: appTheme.vhTextTitle },
    warned: { color: appTheme.vhErrorColor },
  }),
)
