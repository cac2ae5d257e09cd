import { memo } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TickMark } from '@/app/ui/widgets/TickMark'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

export type Executor = { readonly userId: number; readonly userName?: string }

/** How many tickets somebody has; none where the count is missing. */
export type Workload = {
  readonly userId: Id
  readonly inProcessTicketCount?: number
  readonly notStartedTicketCount?: number
}

type Props = {
  readonly id: string
  readonly name?: string
  /** Absent while it is not known. */
  readonly load?: Workload
  readonly isChosen: boolean
  readonly onPress: (id: string) => void
}

export const ExecutorRow = memo(function ExecutorRow({ id, name, load, isChosen, onPress }: Props) {
  return (
    <Pressable
      testID={`executors.row.${id}`}
      role="checkbox"
      aria-checked={isChosen}
      style={styles.row}
      onPress={() => onPress(id)}
    >
      <TickMark isChosen={isChosen} />
      <PlainText numberOfLines={1} style={styles.name}>
        {name}
      </PlainText>
      {/* Nobody is shown as free before that is known. */}
      {load && (
        <PlainText numberOfLines={1} style={styles.load}>
          {`${localStr('lang_status_2')}:${load.inProcessTicketCount ?? 0}  `}
          {`${localStr('lang_status_1')}:${load.notStartedTicketCount ?? 0}`}
        </PlainText>
      )}
    </Pressable>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      paddingVertical: 12,
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    name: { ...textRoles.row, flex: 1, marginHorizontal: 16, color: appTheme.vhTextPrimary },
    load: { ...textRoles.body, color: appTheme.vhTextSecondary },
  }),
)
