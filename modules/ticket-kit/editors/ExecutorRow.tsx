import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { localStr } from '@/modules/ticket-kit/texts/kitTexts'

export type Executor = { readonly userId: number; readonly userName?: string }

/** How many tickets somebody has. */
export type Workload = {
  readonly userId: number
  readonly inProcessTicketCount: number
  readonly notStartedTicketCount: number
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
      <View style={[styles.mark, isChosen && styles.chosen]}>
        {isChosen && <FontIcon type="icon_check" size={10} color={appTheme.vhTextInverse} />}
      </View>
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
    mark: {
      width: 18,
      height: 18,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 9,
      borderColor: appTheme.vhBorderBase,
    },
    chosen: { borderColor: appTheme.vhBrandNomarl, backgroundColor: appTheme.vhBrandNomarl },
    name: { ...textRoles.row, flex: 1, marginHorizontal: 16, color: appTheme.vhTextPrimary },
    load: { ...textRoles.body, color: appTheme.vhTextSecondary },
  }),
)
